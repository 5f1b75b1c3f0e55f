import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useCanAccess } from '@/frame/access';
import { masterDataList, masterDataPageSize, type MasterKind } from '@/frame/api/settings/masterData';
import { asArray } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { ListTitle } from '@/ui/ListTitle';
import { PagedList } from '@/ui/PagedList';
import { SearchFilterBar } from '@/ui/SearchFilterBar';
import { SectionHeader } from '@/ui/SectionHeader';
import { pageParam, textParam, useRouteParams } from '@/ui/useRouteParams';
import { MasterDataCard } from './MasterDataCard';
import { masterKinds } from './masterKinds';

export function MasterDataPanel({ kind }: { kind: MasterKind }) {
  const { t } = useI18n();
  const { title, create, update } = masterKinds[kind];
  const canCreate = useCanAccess([create]);
  const canUpdate = useCanAccess([update]);
  const [filter, setFilter] = useRouteParams({ keyword: textParam, page: pageParam });
  const records = useQuery(masterDataList(kind, filter));
  const openForm = () => router.push({ pathname: '/(app)/business-settings/[mode]/create', params: { mode: kind } });

  return (
    <>
      {canCreate ? (
        <SectionHeader title={t(title)} action={t('settings.master.action.new')} onPress={openForm} />
      ) : (
        <ListTitle title={t(title)} query={records} />
      )}
      <SearchFilterBar
        placeholder={t('settings.master.placeholder.searchCodeName')}
        value={filter.keyword}
        onChangeText={(keyword) => setFilter({ keyword })}
      />
      <PagedList
        query={records}
        page={filter.page}
        pageSize={masterDataPageSize}
        onPage={(page) => setFilter({ page })}
        empty={t('settings.master.empty.noBusinessSettings')}
        keyOf={({ id }) => id}
      >
        {(record) => <MasterDataCard kind={kind} record={record} />}
      </PagedList>
      {canCreate && records.isSuccess && asArray(records.data).length === 0 ? (
        <Button tone="secondary" onPress={openForm}>
          {t('settings.master.action.newMasterData')}
        </Button>
      ) : null}
      {canCreate || canUpdate ? null : (
        <AppText size="xs" color="secondary" align="center">
          {t('settings.master.permission.viewOnly')}
        </AppText>
      )}
    </>
  );
}
