import { useCanAccess } from '@/frame/access';
import { productApi } from '@/frame/api/products/calls';
import { outdatedByProduct } from '@/frame/api/products/products';
import { readSku, skuDetail, type SkuSetting } from '@/frame/api/products/skus';
import { Permissions } from '@/frame/permissions';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { NoPermissionState } from '@/ui/EmptyState';
import { Pill } from '@/ui/Pill';
import { RecordScreen } from '@/ui/RecordScreen';
import { SegmentedControl } from '@/ui/SegmentedControl';
import { SentFields } from '@/ui/SentFields';
import { SubmitBar } from '@/ui/SubmitBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { numberInput, TextField } from '@/ui/TextField';
import { useForm } from '@/ui/useForm';
import { useRecordToChange } from '@/ui/useRecordToChange';
import { ShelfControl } from '../ShelfControl';
import {
  shelfStatusOf,
  shelfTexts,
  skuSettingBody,
  skuSettingDraft,
  skuSettingProblem,
  stockModeTexts,
  type SkuSettingDraft,
} from './skuRules';

/** How an SKU is sold: its price, what can be ordered, and whether it is on the shelf. */
export function SkuEditScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const canUpdate = useCanAccess([Permissions.productSkuUpdate]);
  const { screen, page, filled, back } = useRecordToChange({
    id,
    read: skuDetail(id),
    writes: ['sku', id],
    rights: [Permissions.productSkuView],
    texts: {
      noRight: 'details.productMaintenance.permission.skuView',
      noRecord: 'details.productMaintenance.empty.skuNotFound',
      reason: 'address',
    },
    page: { pathname: '/(app)/business/product/sku/[id]', params: { id } },
    list: '/(app)/business/product/sku',
  });
  const start = skuSettingDraft(filled ?? {});
  const form = useForm({
    filled: start,
    begun: (draft) => (Object.keys(start) as (keyof SkuSettingDraft)[]).some((name) => draft[name] !== start[name]),
    check: (draft) => skuSettingProblem(draft, t),
    question: {
      title: t('details.productMaintenance.action.saveSkuSettings'),
      message: t('details.productMaintenance.confirm.saveSkuDescription'),
      confirmLabel: t('details.productMaintenance.action.confirmSave'),
      cancelLabel: t('details.common.review'),
    },
    latest: async () => {
      const latest = await readSku(id);
      return latest && skuSettingDraft(latest);
    },
    body: skuSettingBody,
    name: ['sku', id, 'setting'],
    run: (body: SkuSetting) => productApi.updateSkuSetting(id, body),
    refresh: outdatedByProduct,
    success: { title: t('details.common.saved'), message: t('details.productMaintenance.message.skuSettingsUpdated') },
    about: [t('details.productMaintenance.action.editSkuSettings'), filled?.productName],
    whereToLook: { title: t('details.productMaintenance.title.skuDetail'), address: page },
    finish: () => ({ label: t('details.productMaintenance.action.viewDetail'), go: back }),
  });

  return (
    <RecordScreen
      title={t('details.productMaintenance.action.editSkuSettings')}
      {...screen}
      notFound={t('details.productMaintenance.empty.skuNotFound')}
      footer={() =>
        canUpdate ? (
          <SubmitBar
            form={form}
            label={t('details.productMaintenance.action.saveSkuSettings')}
            failure={t('details.productMaintenance.error.saveFailed')}
          />
        ) : null
      }
    >
      {(sku) => (
        <>
          <SurfaceCard>
            <CardHead
              title={display(sku.productName)}
              lines={[`${display(sku.skuName)} · ${display(sku.skuCode)}`]}
              end={<Pill tone="muted" label={t(shelfTexts[shelfStatusOf(sku)])} />}
            />
          </SurfaceCard>
          {canUpdate ? (
            <SentFields sent={form.sent}>
              <SurfaceCard>
                <TextField
                  {...form.field('salePrice')}
                  {...numberInput}
                  label={t('details.productMaintenance.field.salePrice')}
                  required
                />
                <TextField
                  {...form.field('availableQuantity')}
                  // The quantity and its mode go out together: one means nothing without the other.
                  onChangeText={(availableQuantity) =>
                    form.change(({ autoStock }) => ({ availableQuantity, autoStock }))
                  }
                  {...numberInput}
                  label={t('details.productMaintenance.field.availableQuantity')}
                  optional
                />
                <ShelfControl value={form.values.status} onChange={(status) => form.change({ status })} />
                <SegmentedControl
                  label={t('details.productMaintenance.field.stockMode')}
                  options={([0, 1] as const).map((value) => ({ value, label: t(stockModeTexts[value]) }))}
                  value={form.values.autoStock}
                  onChange={(autoStock) => form.change(({ availableQuantity }) => ({ availableQuantity, autoStock }))}
                />
              </SurfaceCard>
            </SentFields>
          ) : (
            <NoPermissionState description={t('details.productMaintenance.permission.skuUpdate')} />
          )}
        </>
      )}
    </RecordScreen>
  );
}
