import Receipt from 'lucide/dist/esm/icons/receipt.mjs';
import { useQuery } from '@tanstack/react-query';
import { customerQuoteSheet } from '@/frame/api/customers/quoteSheets';
import { entryOf } from '@/frame/codes';
import { asArray, display, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { EmptyState } from '@/ui/EmptyState';
import { IconTile } from '@/ui/IconTile';
import { MoneyLines } from '@/ui/MoneyCard';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { SurfaceCard } from '@/ui/SurfaceCard';

const mostShown = 8;

const priceSources = {
  customer: 'customers.priceSource.customer',
  customer_group: 'customers.priceSource.customerGroup',
  all: 'customers.priceSource.shop',
} as const;

/** What the customer pays, and whose price that is. */
export function CustomerQuoteSheetPanel({ customerId }: { customerId: number }) {
  const { t } = useI18n();
  const sheet = useQuery(customerQuoteSheet(customerId));
  const quotes = asArray(sheet.data?.items).slice(0, mostShown);
  const generatedAt = display(sheet.data?.generatedAt, '');
  return (
    <SurfaceCard>
      <CardHead
        large
        title={t('customers.quote.title')}
        lines={[generatedAt ? `${t('customers.misc.generated')}: ${generatedAt}` : t('customers.quote.description')]}
        end={<IconTile small Icon={Receipt} />}
      />
      <QueryState {...loadStateOf(sheet)}>
        {quotes.map((quote, index) => (
          <MoneyLines
            key={index}
            title={display(quote.productName)}
            lines={[[quote.skuName, quote.skuCode, quote.unitName].map((text) => display(text)).join(' · ')]}
            amount={money(quote.quotePrice)}
            below={t(entryOf(priceSources, quote.priceSource) ?? 'customers.priceSource.default')}
          />
        ))}
        {quotes.length > 0 ? (
          <AppText size="xs" color="secondary">
            {t('customers.quote.limitNote')}
          </AppText>
        ) : (
          <EmptyState description={t('customers.empty.quoteProducts')} />
        )}
      </QueryState>
    </SurfaceCard>
  );
}
