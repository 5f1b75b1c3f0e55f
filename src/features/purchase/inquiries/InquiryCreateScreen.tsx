import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { useCanAccess } from '@/frame/access';
import { purchaseApi } from '@/frame/api/purchase/calls';
import { inquiryProducts, inquirySummary } from '@/frame/api/purchase/inquiries';
import { outdatedByPurchase } from '@/frame/api/purchase/orders';
import { activeSuppliers } from '@/frame/api/purchase/suppliers';
import { typedPrice } from '@/frame/numbers';
import { Permissions } from '@/frame/permissions';
import { asArray, display, joined, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AfterLists } from '@/ui/AfterLists';
import { ChoiceField } from '@/ui/ChoiceField';
import { NoPermissionState } from '@/ui/EmptyState';
import { OnwardButton } from '@/ui/OnwardButton';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { recordOptions } from '@/ui/recordOptions';
import { SearchFilterBar } from '@/ui/SearchFilterBar';
import { SectionHeader } from '@/ui/SectionHeader';
import { SentFields } from '@/ui/SentFields';
import { refetchAll } from '@/ui/settlesOffline';
import { SubmitBar } from '@/ui/SubmitBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { numberInput, TextField } from '@/ui/TextField';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { useForm } from '@/ui/useForm';
import { useSpokenSearch } from '@/ui/useSpokenChange';
import { ChoiceTiles } from '@/ui/ChoiceTiles';
import { supplierOptions } from '../choices';
import { inquiryBody, inquiryProblem, isInquiryBegun, skuIdOf, type InquiryDraft } from './newInquiry';

/** Records what a supplier asks for an SKU, or what it costs on the market. */
export function InquiryCreateScreen({ openedFor }: { openedFor: number | undefined }) {
  const { t } = useI18n();
  const refusal = useRefusal([useCanAccess([Permissions.purchaseInquiryCreate]), 'purchase.inquiry.permission.create']);
  const canView = useCanAccess([Permissions.purchaseInquiryView]);
  const canViewSuppliers = useCanAccess([Permissions.supplierView]);
  const priceCard = useRef<View>(null);
  const [keyword, setKeyword] = useState('');
  const products = useQuery({ ...inquiryProducts(keyword), enabled: !refusal });
  const opened = useQuery({ ...inquirySummary(openedFor ?? 0), enabled: !refusal && openedFor !== undefined });
  const filled: InquiryDraft = {
    source: 'supplier',
    sku: openedFor ? (opened.data ?? { skuId: openedFor }) : undefined,
    supplierId: undefined,
    price: '',
    remark: '',
  };
  const form = useForm({
    filled,
    begun: (draft) => isInquiryBegun(draft, openedFor),
    check: (draft) => inquiryProblem(draft, t),
    question: (draft) => ({
      title: t('purchase.inquiry.confirm.submitTitle'),
      message: `${display(draft.sku?.productName)} · ${money(typedPrice(draft.price))}`,
      confirmLabel: t('purchase.common.submit'),
      cancelLabel: t('purchase.common.review'),
    }),
    body: inquiryBody,
    name: (body) => ['purchase-inquiry', 'create', body],
    run: purchaseApi.createInquiry,
    refresh: outdatedByPurchase,
    about: ({ sku }) => [t('purchase.inquiry.title.create'), sku?.productName],
    whereToLook: canView
      ? { title: t('purchase.inquiry.title.list'), address: '/(app)/business/purchase/inquiry' }
      : undefined,
    finish: () => ({
      label: t('purchase.inquiry.title.detail'),
      go: () => router.dismissTo(`/(app)/business/purchase/inquiry/${skuId}`),
    }),
  });
  const { values } = form;
  const { source, sku, supplierId } = values;
  const skuId = skuIdOf(sku);

  // The SKU that the page was opened for comes first; the chosen one stays in sight, whatever is searched for next.
  const found = asArray(products.data);
  const isFound = found.some((row) => skuIdOf(row) === skuId);
  const kept = [keyword ? undefined : filled.sku, isFound ? undefined : sku].flatMap((row) =>
    row?.productName ? [row] : [],
  );
  const offered = [...kept, ...found];
  useSpokenSearch(products.data, keyword, t('purchase.inquiry.empty.products'));

  const suppliers = useQuery({
    ...activeSuppliers,
    enabled: !refusal && canViewSuppliers && source === 'supplier',
  });

  return (
    <PageScreen
      title={t('purchase.inquiry.title.create')}
      parent="/(app)/business/purchase/inquiry"
      refusal={refusal}
      onRefresh={() => refetchAll(products, suppliers)}
      footer={
        <SubmitBar
          form={form}
          label={t('purchase.inquiry.action.submit')}
          failure={t('purchase.common.error.submitFailed')}
        >
          {skuId && !values.price ? <OnwardButton label={t('purchase.inquiry.field.price')} to={priceCard} /> : null}
        </SubmitBar>
      }
    >
      <SentFields sent={form.sent}>
        <SectionHeader title={t('purchase.inquiry.section.chooseSku')} />
        <SearchFilterBar
          placeholder={t('purchase.inquiry.placeholder.searchProductSku')}
          value={keyword}
          onChangeText={setKeyword}
        />
        <QueryState {...loadStateOf(products)}>
          <ChoiceTiles
            label={t('purchase.inquiry.section.chooseSku')}
            emptyText={t('purchase.inquiry.empty.products')}
            options={recordOptions(
              offered,
              (row) => ({ label: display(row.productName), description: joined(row.skuName, row.skuCode) }),
              skuIdOf,
            )}
            value={skuId}
            onChange={(value) => form.change({ sku: offered.find((row) => skuIdOf(row) === value) })}
          />
        </QueryState>
        <AfterLists lists={[products]}>
          <View ref={priceCard}>
            <SurfaceCard>
              <UnderlineTabs
                options={(['supplier', 'market'] as const).map((value) => ({
                  value,
                  label: t(`purchase.inquiry.source.${value}`),
                }))}
                value={source}
                onChange={(value) => form.change({ source: value })}
              />
              <TextField {...numberInput} {...form.field('price')} label={t('purchase.inquiry.field.price')} required />
              {source === 'supplier' && !canViewSuppliers ? (
                <NoPermissionState description={t('details.purchaseOperation.permission.viewSuppliers')} />
              ) : null}
              {source === 'supplier' && canViewSuppliers ? (
                <ChoiceField
                  list={suppliers}
                  loadingText={t('purchase.supplier.loading')}
                  label={t('purchase.supplier.action.choose')}
                  emptyText={t('purchase.supplier.empty.list')}
                  options={supplierOptions(asArray(suppliers.data))}
                  value={supplierId}
                  onChange={(value) => form.change({ supplierId: value ?? undefined })}
                />
              ) : null}
              <TextField {...form.field('remark')} label={t('purchase.common.field.remark')} optional multiline />
            </SurfaceCard>
          </View>
        </AfterLists>
      </SentFields>
    </PageScreen>
  );
}
