import type { Href } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Amount, Text } from '@/frame/api/fields';
import { firstPresent } from '@/frame/firstPresent';
import { display, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { RecordCard } from '@/ui/RecordCard';
import { StatusBadge } from '@/ui/StatusBadge';
import { widthForText } from '@/ui/theme';

type StockRecord = {
  status?: Text;
  statusText?: Text;
  stockStatus?: Text;
  stockStatusText?: Text;
  warehouseName?: Text;
  itemCount?: Amount;
  totalQuantity?: Amount;
};

type Props = {
  record: StockRecord;
  title: string;
  /** The number of the document. */
  code?: string;
  picture?: ReactNode;
  /** The quantity, where that isn't the number of lines. */
  figure?: string;
  detail: Href | undefined;
  detailLabel: string;
  /** Other buttons, before that of the detail. */
  actions?: ReactNode;
};

/** The card of stock, or of a document that moves it, in a list. */
export function StockCard({ record, title, code, picture, figure, detail, detailLabel, actions }: Props) {
  const { t } = useI18n();
  const lineCount = firstPresent(record, 'itemCount', 'totalQuantity');
  return (
    <RecordCard
      detail={detail}
      detailLabel={detailLabel}
      actions={
        <>
          <View style={[styles.stock, { flexBasis: widthForText(130) }]}>
            <AppText weight="bold">
              {figure ?? `${t('operations.warehouse.field.details')} ${quantity(lineCount)}`}
            </AppText>
            <AppText size="xs" color="secondary">
              {t('operations.warehouse.field.warehouse')}: {display(record.warehouseName)}
            </AppText>
          </View>
          {actions}
        </>
      }
    >
      <CardHead
        start={picture}
        title={title}
        lines={[code]}
        end={
          <StatusBadge
            status={firstPresent(record, 'status', 'stockStatus')}
            label={firstPresent(record, 'statusText', 'stockStatusText')}
          />
        }
      />
    </RecordCard>
  );
}

// The figure stands at the other end of the buttons' row, and below them where they need all of it.
const styles = StyleSheet.create({ stock: { flexGrow: 1, flexShrink: 1 } });
