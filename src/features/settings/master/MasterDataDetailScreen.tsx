import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import {
  masterDataCalls,
  masterDataDetail,
  outdatedByMasterData,
  type MasterDataRecord,
  type MasterKind,
} from '@/frame/api/settings/masterData';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { FactsCard, type Fact } from '@/ui/FactsCard';
import { useRecordRefusal } from '@/ui/PageScreen';
import { RecordActions } from '@/ui/RecordActions';
import { RecordScreen } from '@/ui/RecordScreen';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { useGoBack } from '@/ui/useGoBack';
import { panelAddress } from '../settingPanels';
import { MasterStatus } from './MasterDataCard';
import { masterKinds, sort } from './masterKinds';

type Props = { kind: MasterKind; id: number };

/** `id` is 0 where the address names none. */
export function MasterDataDetailScreen({ kind, id }: Props) {
  const { t } = useI18n();
  const { title, view } = masterKinds[kind];
  const refusal = useRecordRefusal(useCanAccess([view]), id, {
    noRight: 'settings.master.permission.view',
    noRecord: 'settings.master.empty.invalidId',
    reason: 'address',
  });
  const record = useQuery({ ...masterDataDetail(kind, id), enabled: !refusal });

  return (
    <RecordScreen
      title={t('settings.master.title.detail')}
      subtitle={t(title)}
      parent={panelAddress(kind)}
      refusal={refusal}
      query={record}
      notFound={t('settings.master.empty.notFound')}
      footer={({ name }) => <MasterDataActions kind={kind} id={id} name={display(name)} />}
    >
      {(found) => <MasterDataFacts kind={kind} record={found} />}
    </RecordScreen>
  );
}

function MasterDataFacts({ kind, record }: { kind: MasterKind; record: MasterDataRecord }) {
  const { t } = useI18n();
  const { fields, noRemark } = masterKinds[kind];
  const facts = [...fields, sort].map(({ label, name }): Fact => [t(label), display(record[name])]);
  return (
    <>
      <SurfaceCard>
        <CardHead large title={display(record.name)} end={<MasterStatus record={record} />} />
      </SurfaceCard>
      <FactsCard
        facts={[
          // The form of a category or an area asks for the parent by this id.
          ['ID', display(record.id)],
          [t('settings.master.field.code'), display(record.code)],
          ...facts,
          ...(noRemark ? [] : [[t('details.field.remark'), display(record.remark)] satisfies Fact]),
        ]}
        valueLines={0}
      />
    </>
  );
}

function MasterDataActions({ kind, id, name }: Props & { name: string }) {
  const { t } = useI18n();
  const { update, remove } = masterKinds[kind];
  // Leads to the list with its search.
  const back = useGoBack(panelAddress(kind));
  return (
    <RecordActions
      record={['master-data', kind, id]}
      recordName={name}
      refresh={outdatedByMasterData}
      actions={{
        remove: {
          label: t('settings.master.action.delete'),
          tone: 'dangerOutline',
          right: remove,
          sheet: {
            title: t('settings.master.title.delete'),
            description: `${name}\n${t('settings.master.confirm.deleteReferenced')}`,
            confirmLabel: t('settings.master.action.confirmDelete'),
            tone: 'danger',
          },
          write: {
            run: () => masterDataCalls[kind].remove(id),
            outdate: [masterDataDetail(kind, id).queryKey],
            leave: back,
          },
        },
        edit: {
          label: t('settings.master.action.edit'),
          tone: 'secondary',
          right: update,
          href: { pathname: '/(app)/business-settings/[mode]/edit/[id]', params: { mode: kind, id } },
        },
      }}
    />
  );
}
