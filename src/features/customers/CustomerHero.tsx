import UsersRound from 'lucide/dist/esm/icons/users-round.mjs';
import { StyleSheet } from 'react-native';
import type { CustomerRecord } from '@/frame/api/customers/customers';
import { firstPresent } from '@/frame/firstPresent';
import { display, joinedTexts } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { IconTile } from '@/ui/IconTile';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Colors, white } from '@/ui/theme';
import { CustomerStatus } from './CustomerStatus';

/** Who a customer's page is about. */
export function CustomerHero({ record }: { record: CustomerRecord }) {
  const { t } = useI18n();
  const about = joinedTexts(' · ', record.shortName, record.groupName, record.regionName);
  return (
    <SurfaceCard style={styles.banner}>
      <CardHead
        large
        onAccent
        start={<IconTile Icon={UsersRound} color={white} fill={`${white}29`} />}
        title={display(firstPresent(record, 'name', 'customerName'))}
        lines={[about || t('customers.title.profileSingular')]}
        end={<CustomerStatus record={record} />}
      />
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({ banner: { backgroundColor: Colors.light.accent } });
