/*
 * Searches customers in a bottom sheet and ticks those from whom a product is to be hidden. The
 * sheet itself keeps just the keyword; the chosen customers and the form belong to the page. A
 * press on a candidate and a removal among the chosen both go up through the same callback, and
 * the new choice comes back as a prop that sets the ticks and the count. Candidates arrive page by
 * page, and nothing is saved until the form is submitted.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import { startTransition, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { CustomerRecord } from '@/frame/api/customers/customers';
import { blockCandidates, customerIdOf } from '@/frame/api/products/blockedCustomers';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { BottomSheet, SheetHeader, sheetStyles } from '@/ui/BottomSheet';
import { Button } from '@/ui/Button';
import { CardHead } from '@/ui/CardHead';
import { ChoiceCard } from '@/ui/ChoiceCard';
import { EmptyState } from '@/ui/EmptyState';
import { FailureText } from '@/ui/FailureText';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { SearchFilterBar } from '@/ui/SearchFilterBar';
import { SectionHeader } from '@/ui/SectionHeader';
import { SentFields } from '@/ui/SentFields';
import { Spacing } from '@/ui/theme';
import { TickBox } from '@/ui/TickBox';
import type { Form } from '@/ui/useForm';
import { ChosenCustomers } from './ChosenCustomers';
import { customerLine, customerName } from './customerTexts';

/**
 * The callback must both add and remove, since the sheet does not say which is meant. The chosen
 * list has to reflect the draft, or a press would change no tick.
 */
type Props = {
  chosen: CustomerRecord[];
  onToggle: (customer: CustomerRecord) => void;
  form: Form;
  onClose: () => void;
};

/** Finds customers and takes them into the list or out of it. */
export function BlockedCustomersSheet({ chosen, onToggle, form, onClose }: Props) {
  const { t } = useI18n();
  const [keyword, setKeyword] = useState('');
  // The keyword goes into the query, so a changed word asks for other candidates.
  const found = useInfiniteQuery(blockCandidates(keyword));
  // The data is used as one flat list of customers and not as a list of pages, so blockCandidates
  // has to go on delivering it in that form.
  const candidates = found.data ?? [];
  // Customers are compared by id because the block list and the search bring separate objects for
  // the same customer. The set spares a walk through the chosen list for each row.
  const chosenIds = new Set(chosen.map(customerIdOf));
  const title = t('details.title.manageBlockedCustomers');

  // Candidate rows stand outside QueryState, so those already loaded stay in place while a further
  // page loads or fails. Taps are passed on as "handled", so a row reacts to the first press even
  // with the keyboard open. The button for more is off during any fetch, which keeps a further
  // page from getting in the way of a refresh.
  return (
    <BottomSheet visible label={title} maxHeight={0.84} onClose={onClose}>
      <SheetHeader
        title={title}
        description={t('details.blocked.selectedCount', { count: chosen.length })}
        closeLabel={t('details.blocked.closeManager')}
        onClose={onClose}
      />
      <SearchFilterBar
        placeholder={t('details.customer.searchBlockedPlaceholder')}
        value={keyword}
        onChangeText={(text) => startTransition(() => setKeyword(text))}
      />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={sheetStyles.scroll}
        contentContainerStyle={sheetStyles.content}
      >
        <SentFields sent={form.sent}>
          <ChosenCustomers customers={chosen} onRemove={onToggle} />
          <View style={styles.list}>
            <SectionHeader title={t('details.blocked.customerPool')} />
            {candidates.map((customer) => (
              <CandidateRow
                key={customerIdOf(customer)}
                customer={customer}
                chosen={chosenIds.has(customerIdOf(customer))}
                onPress={() => onToggle(customer)}
              />
            ))}
            <QueryState
              {...loadStateOf({
                ...found,
                // After a failed further page a retry asks for that page again, whereas a refetch
                // would load all the pages anew. With pages 1 and 2 loaded and 3 failed, just 3 is
                // requested.
                refetch: () => (found.isFetchNextPageError ? found.fetchNextPage() : found.refetch()),
              })}
            >
              {candidates.length === 0 ? <EmptyState description={t('details.customer.searchEmpty')} /> : null}
              {found.hasNextPage ? (
                <Button
                  tone="ghost"
                  size="sm"
                  loading={found.isFetchingNextPage}
                  disabled={found.isFetching}
                  onPress={() => void found.fetchNextPage()}
                >
                  {t('details.action.loadMoreCustomers')}
                </Button>
              ) : null}
            </QueryState>
          </View>
        </SentFields>
      </ScrollView>
      <FailureText error={form.error} fallback={t('details.productMaintenance.error.saveFailed')} />
      <View style={sheetStyles.buttons}>
        <Button tone="ghost" disabled={form.running} onPress={onClose} style={sheetStyles.button}>
          {t('common.cancel')}
        </Button>
        <Button loading={form.running} onPress={form.submit} style={sheetStyles.button}>
          {t('details.action.saveBlockList')}
        </Button>
      </View>
    </BottomSheet>
  );
}

type RowProps = { customer: CustomerRecord; chosen: boolean; onPress: () => void };

/**
 * The whole card takes the press and the tick box merely shows the state. The "blocked" text
 * follows the draft as well, so it appears as soon as a customer is ticked, before anything is
 * saved.
 */
function CandidateRow({ customer, chosen, onPress }: RowProps) {
  const { t } = useI18n();
  return (
    <ChoiceCard role="checkbox" checked={chosen} onPress={onPress}>
      <CardHead
        start={<TickBox ticked={chosen} />}
        title={customerName(customer)}
        lines={[customerLine(customer, t)]}
        end={
          <AppText size="xs" weight="semibold" color={chosen ? 'accent' : 'tertiary'}>
            {t(`details.customer.status.${chosen ? 'blocked' : 'selectable'}`)}
          </AppText>
        }
      />
    </ChoiceCard>
  );
}

const styles = StyleSheet.create({ list: { gap: Spacing.two } });
