import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { MasterDataRecord, MasterKind } from '@/frame/api/settings/masterData';
import { isYes } from '@/frame/codes';
import { positiveId } from '@/frame/positiveId';
import { display, joinedTexts } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { cardName } from '@/ui/cardName';
import { notify } from '@/ui/dialogs';
import { Pill } from '@/ui/Pill';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Spacing } from '@/ui/theme';
import { masterKinds } from './masterKinds';

type Props = { kind: MasterKind; record: MasterDataRecord };

export function MasterStatus({ record }: Pick<Props, 'record'>) {
  const { t } = useI18n();
  return isYes(record.status) ? (
    <Pill tone="success" label={t('settings.master.status.enabled')} />
  ) : (
    <Pill tone="muted" label={t('settings.master.status.disabled')} />
  );
}

export function MasterDataCard({ kind, record }: Props) {
  const { t } = useI18n();
  const id = positiveId(record);
  const open = () =>
    id
      ? router.push({ pathname: '/(app)/business-settings/[mode]/[id]', params: { mode: kind, id } })
      : notify({
          title: t('settings.master.alert.cannotEditTitle'),
          message: t('settings.master.alert.incompleteRecord'),
        });
  return (
    <SurfaceCard style={styles.card}>
      <View ref={cardName(display(record.name))} style={styles.texts}>
        <View style={styles.name}>
          <AppText size="sm" weight="bold">
            {display(record.name)}
          </AppText>
          <MasterStatus record={record} />
        </View>
        <AppText size="xs" color="secondary" numberOfLines={2}>
          {display(joinedTexts(' · ', record.code, masterKinds[kind].summary(record, t)))}
        </AppText>
      </View>
      <Button tone="ghost" size="sm" onPress={open}>
        {t('settings.master.action.viewDetail')}
      </Button>
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end' },
  texts: { flexGrow: 1, flexBasis: 160, gap: Spacing.half },
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Spacing.two },
});
