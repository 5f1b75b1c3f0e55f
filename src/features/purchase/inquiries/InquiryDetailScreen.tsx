import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { inquirySummary, recentInquiries, recentPurchasePrices } from '@/frame/api/purchase/inquiries';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { display, formatDateTime, joined, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { Metric, Metrics } from '@/ui/Metric';
import { PagedList } from '@/ui/PagedList';
import { useRecordRefusal } from '@/ui/PageScreen';
import { RecordActions } from '@/ui/RecordActions';
import { RecordScreen } from '@/ui/RecordScreen';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { pageParam, useRouteParams } from '@/ui/useRouteParams';
import { knownPrice } from '../knownPrice';

/** What an SKU costs: what suppliers and the market asked, beside what was paid. */
export function InquiryDetailScreen({ skuId }: { skuId: number }) {
  const { t } = useI18n();
  const [{ inquiryPage, pricePage }, setPages] = useRouteParams({ inquiryPage: pageParam, pricePage: pageParam });
  const canView = useCanAccess([Permissions.purchaseInquiryView]);
  const refusal = useRecordRefusal(canView, skuId, { noRight: 'purchase.inquiry.permission.view' });
  const enabled = !refusal;
  const summary = useQuery({ ...inquirySummary(skuId), enabled });
  const inquiries = useQuery({ ...recentInquiries(skuId, inquiryPage), enabled });
  const prices = useQuery({ ...recentPurchasePrices(skuId, pricePage), enabled });

  const actions = (
    <RecordActions
      record={['purchase-inquiry', skuId]}
      actions={{
        add: {
          label: t('purchase.inquiry.action.add'),
          right: Permissions.purchaseInquiryCreate,
          href: { pathname: '/(app)/business/purchase/inquiry/create', params: { skuId } },
        },
      }}
    />
  );
  return (
    <RecordScreen
      title={t('purchase.inquiry.title.detail')}
      parent="/(app)/business/purchase/inquiry"
      refusal={refusal && { ...refusal, footer: skuId > 0 ? actions : undefined }}
      query={summary}
      reads={[inquiries, prices]}
      footer={() => actions}
    >
      {(record) => (
        <>
          <SurfaceCard>
            <CardHead large title={display(record.productName)} lines={[joined(record.skuName, record.skuCode)]} />
            <Metrics>
              <Metric
                large
                label={t('purchase.inquiry.field.marketInquiry')}
                value={knownPrice(record.marketInquiryPrice)}
              />
              <Metric
                large
                label={t('purchase.inquiry.field.supplierQuote')}
                value={knownPrice(record.supplierQuotePrice)}
              />
            </Metrics>
          </SurfaceCard>
          <PagedList
            query={inquiries}
            page={inquiryPage}
            onPage={(page) => setPages({ inquiryPage: page })}
            title={t('purchase.inquiry.section.recentInquiries')}
            empty={t('purchase.inquiry.empty.records')}
            keyOf={({ id }) => id}
          >
            {(row) => (
              <PriceCard
                title={firstPresent(row, 'supplierName', 'sourceName')}
                line={[display(row.sourceName), formatDateTime(row.quotedAt)]}
                price={row.price}
              />
            )}
          </PagedList>
          <PagedList
            query={prices}
            page={pricePage}
            onPage={(page) => setPages({ pricePage: page })}
            title={t('purchase.inquiry.section.recentPurchasePrices')}
            empty={t('purchase.inquiry.empty.purchasePrices')}
            keyOf={({ id }) => id}
          >
            {(row) => (
              <PriceCard
                title={row.purchaseNo}
                line={[display(row.supplierName), formatDateTime(row.purchaseTime)]}
                price={row.unitPrice}
              />
            )}
          </PagedList>
        </>
      )}
    </RecordScreen>
  );
}

function PriceCard({ title, line, price }: { title: unknown; line: string[]; price: unknown }) {
  return (
    <SurfaceCard>
      <CardHead
        title={display(title)}
        lines={[line.join(' · ')]}
        end={<AppText weight="bold">{money(price)}</AppText>}
      />
    </SurfaceCard>
  );
}
