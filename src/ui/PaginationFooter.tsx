import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { Button } from './Button';
import { Spacing, widthForText } from './theme';

type Props = {
  page: number;
  pageSize: number;
  /** Unknown where no page has been read yet. */
  total: number | undefined;
  loading: boolean;
  onChange: (page: number) => void;
};

/** Which page of how many this is. */
export function pagePosition(page: number, pageSize: number, total: number) {
  const totalPages = Math.max(1, Math.ceil(total / pageSize));
  return { page: Math.min(Math.max(page, 1), totalPages), totalPages, total };
}

export function PaginationFooter({ page, pageSize, total, loading, onChange }: Props) {
  const { t } = useI18n();
  const position = total === undefined ? undefined : pagePosition(page, pageSize, total);
  const { page: shown, totalPages } = position ?? { page, totalPages: page };
  // A page beyond the last has a way back too: its last record may just have been handled.
  return (
    <View style={styles.row}>
      <Button tone="ghost" size="sm" disabled={loading || page <= 1} onPress={() => onChange(Math.max(1, shown - 1))}>
        {t('pagination.previous')}
      </Button>
      {position ? (
        <AppText size="xs" color="secondary" align="center" style={[styles.summary, { flexBasis: widthForText(40) }]}>
          {t('pagination.summary', position)}
        </AppText>
      ) : null}
      <Button tone="ghost" size="sm" disabled={loading || shown >= totalPages} onPress={() => onChange(shown + 1)}>
        {t('pagination.next')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  // In large type the last button goes below the others where it has no room beside them.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Spacing.two,
  },
  summary: { flexGrow: 1, flexShrink: 1 },
});
