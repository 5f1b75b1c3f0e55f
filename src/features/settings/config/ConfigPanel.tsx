/*
 * Shows one block of settings, read-only: configBlocks supplies the title and the call, and
 * configFieldRowsFor turns the reply into the facts.
 */
import { useQuery } from '@tanstack/react-query';
import { useI18n } from '@/i18n/i18n';
import { FactsCard } from '@/ui/FactsCard';
import { ListTitle } from '@/ui/ListTitle';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { configBlocks, configFieldRowsFor, type ConfigBlockName } from './configBlocks';

export function ConfigPanel({ block }: { block: ConfigBlockName }) {
  const { t } = useI18n();
  const { title, read } = configBlocks[block];
  // The block is part of the key, so the blocks don't share a cached reply.
  const settings = useQuery({ queryKey: ['settings', block], queryFn: read });
  // The facts are built even before a reply is there; missing data then counts as an empty object.
  return (
    <>
      <ListTitle title={t(title)} query={settings} />
      <QueryState {...loadStateOf(settings)}>
        <FactsCard facts={configFieldRowsFor(block, settings.data, t)} valueLines={3} />
      </QueryState>
    </>
  );
}
