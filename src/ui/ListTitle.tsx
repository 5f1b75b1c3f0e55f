import RotateCw from 'lucide/dist/esm/icons/rotate-cw.mjs';
import { StyleSheet } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { Button } from './Button';
import { InlineRow } from './InlineRow';
import { Spacing, widthForText } from './theme';

type Props = { title: string; query: { isFetching: boolean; refetch: () => unknown } };

/** The title of what a query has brought, with a link that refreshes it. `WorkList` and `PagedList` have their own. */
export function ListTitle({ title, query }: Props) {
  const { t } = useI18n();
  const refresh = t('details.common.refresh');
  const refreshing = t('details.common.refreshing');
  // Larger letters need more room for a long word; a short one still has the button beside it.
  const longest = Math.max(...title.split(/[\s\u00AD-]/).map((word) => word.length));
  const flexBasis = Math.max(120, widthForText(Math.min(120, 11 * longest)));
  return (
    <InlineRow style={styles.row}>
      <AppText size="lg" weight="bold" role="heading" style={[styles.title, { flexBasis }]}>
        {title}
      </AppText>
      <Button
        tone="ghost"
        size="sm"
        Icon={RotateCw}
        otherLabel={query.isFetching ? refresh : refreshing}
        onPress={() => void query.refetch()}
      >
        {query.isFetching ? refreshing : refresh}
      </Button>
    </InlineRow>
  );
}

// The button goes below a title whose longest word leaves it no room.
const styles = StyleSheet.create({
  row: { flexWrap: 'wrap', rowGap: Spacing.one },
  title: { flexGrow: 1, flexShrink: 1, minWidth: 0 },
});
