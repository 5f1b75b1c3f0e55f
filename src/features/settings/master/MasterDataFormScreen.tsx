import type { Href } from 'expo-router';
import {
  masterDataCalls,
  masterDataDetail,
  outdatedByMasterData,
  type MasterDataBody,
  type MasterKind,
} from '@/frame/api/settings/masterData';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';
import { RecordScreen } from '@/ui/RecordScreen';
import { SegmentedControl } from '@/ui/SegmentedControl';
import { SentFields } from '@/ui/SentFields';
import { SubmitBar } from '@/ui/SubmitBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { numberInput, TextField } from '@/ui/TextField';
import { useForm } from '@/ui/useForm';
import { useGoBack } from '@/ui/useGoBack';
import { useRecordToChange } from '@/ui/useRecordToChange';
import { panelAddress } from '../settingPanels';
import { masterBody, masterDraft, masterProblem } from './masterForm';
import { masterKinds, sort } from './masterKinds';

/** Makes a new record of the kind, or changes the one with this `id`: 0 where the address names none. */
export function MasterDataFormScreen({ kind, id }: { kind: MasterKind; id?: number }) {
  const { t } = useI18n();
  const { title, create, update, fields, noRemark } = masterKinds[kind];
  const isNew = id === undefined;
  const list = panelAddress(kind);
  const page: Href = isNew ? list : { pathname: '/(app)/business-settings/[mode]/[id]', params: { mode: kind, id } };
  const { screen, filled, back } = useRecordToChange({
    id,
    read: masterDataDetail(kind, id ?? 0),
    writes: ['master-data', kind, id],
    rights: [isNew ? create : update],
    texts: {
      noRight: 'settings.master.permission.write',
      noRecord: 'settings.master.empty.editTargetNotFound',
      reason: 'address',
    },
    page,
    list,
  });

  const cameNameless = Boolean(filled && !filled.code && !filled.name);
  const form = useForm({
    filled: masterDraft(filled ?? { status: 1 }),
    lateCheck: (draft) => masterProblem(kind, draft, cameNameless, t),
    body: (draft) => masterBody(kind, draft),
    name: (body) => (isNew ? ['master-data', kind, 'create', body] : ['master-data', kind, id, 'edit']),
    run: (body: MasterDataBody) =>
      isNew ? masterDataCalls[kind].create(body) : masterDataCalls[kind].update(id, body),
    refresh: outdatedByMasterData,
    success: { title: t('details.common.done'), message: t('settings.master.message.saved') },
    about: [t(isNew ? 'settings.master.title.create' : 'settings.master.title.edit'), t(title), filled?.name],
    whereToLook: { title: t(title), address: page },
    finish: () => ({
      label: t(isNew ? 'settings.master.action.backToList' : 'settings.master.action.viewDetail'),
      go: back,
    }),
  });
  const cancel = useGoBack(screen.parent);

  return (
    <RecordScreen
      {...screen}
      title={t(isNew ? 'settings.master.title.create' : 'settings.master.title.edit')}
      subtitle={t(title)}
      notFound={t('settings.master.empty.editTargetNotFound')}
      footer={() => (
        <SubmitBar form={form} label={t('settings.master.action.save')} failure={t('settings.master.error.saveFailed')}>
          <Button tone="ghost" disabled={form.sent} onPress={cancel}>
            {t('common.cancel')}
          </Button>
        </SubmitBar>
      )}
    >
      {() => (
        <SentFields sent={form.sent}>
          <SurfaceCard>
            <TextField
              {...form.field('code')}
              label={t('settings.master.field.code')}
              placeholder={t('settings.master.placeholder.uniqueCode')}
              required
            />
            <TextField
              {...form.field('name')}
              label={t('settings.master.field.name')}
              placeholder={t('settings.master.placeholder.name')}
              required
            />
            {[...fields, sort].map(({ name, label, placeholder, decimals }) => (
              <TextField
                key={name}
                {...form.field(name)}
                {...numberInput}
                keyboardType={decimals ? 'decimal-pad' : 'number-pad'}
                label={t(label)}
                placeholder={placeholder === '0' ? placeholder : t(placeholder)}
              />
            ))}
            {noRemark ? null : <TextField {...form.field('remark')} label={t('details.field.remark')} multiline />}
            <SegmentedControl
              titled
              label={t('settings.master.field.status')}
              options={[
                { value: 1, label: t('settings.master.status.enabled') },
                { value: 0, label: t('settings.master.status.disabled') },
              ]}
              value={form.values.status}
              onChange={(status) => form.change({ status })}
            />
          </SurfaceCard>
        </SentFields>
      )}
    </RecordScreen>
  );
}
