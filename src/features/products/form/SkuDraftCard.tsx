import Package from 'lucide/dist/esm/icons/package.mjs';
import { memo } from 'react';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { FieldPair } from '@/ui/FieldPair';
import { IconTile } from '@/ui/IconTile';
import { RemoveLineButton } from '@/ui/QuantityStepper';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { numberInput, TextField } from '@/ui/TextField';
import type { TextName } from '@/ui/useForm';
import { ShelfControl } from '../ShelfControl';
import { FlagChips } from './FlagChips';
import type { SkuDraft } from './productDraft';

type Props = {
  sku: SkuDraft;
  index: number;
  /** Both have to stay the same functions, so that typing in one SKU doesn't render the others. */
  onChange: (key: number, change: Partial<SkuDraft>) => void;
  /** The only SKU can't be removed. */
  onRemove: ((key: number) => void) | undefined;
};

/** One way in which the product is sold. */
export const SkuDraftCard = memo(function SkuDraftCard({ sku, index, onChange, onRemove }: Props) {
  const { t } = useI18n();
  const change = (next: Partial<SkuDraft>) => onChange(sku.key, next);
  const field = (name: TextName<SkuDraft>) => ({
    value: sku[name],
    onChangeText: (text: string) => change({ [name]: text }),
  });
  const amount = (name: TextName<SkuDraft>) => ({ ...field(name), ...numberInput });
  const optional = { optional: true, placeholder: t('common.optional') };
  const code = display(sku.skuCode, t('details.productForm.label.noCode'));
  const unit = display(sku.unitName, t('details.productForm.label.noUnit'));
  return (
    <SurfaceCard>
      <CardHead
        start={<IconTile Icon={Package} />}
        title={display(sku.skuName, t('details.productForm.label.skuFallback', { index: index + 1 }))}
        lines={[`${code} · ${unit}`]}
        end={onRemove ? <RemoveLineButton onPress={() => onRemove(sku.key)} /> : null}
      />
      <TextField
        {...field('skuName')}
        label={t('details.productForm.field.skuName')}
        required
        placeholder={t('details.productForm.placeholder.skuName')}
      />
      <TextField
        {...field('skuCode')}
        label={t('details.productForm.field.skuCode')}
        required
        placeholder={t('details.productForm.placeholder.skuCode')}
      />
      <TextField
        {...field('unitName')}
        label={t('details.productForm.field.saleUnit')}
        required
        placeholder={t('details.productForm.placeholder.baseUnit')}
      />
      <FieldPair>
        <TextField {...field('specValue')} {...optional} label={t('details.productForm.field.specValue')} />
        <TextField {...field('barcode')} {...optional} label={t('details.productForm.field.barcode')} />
      </FieldPair>
      <FieldPair>
        <TextField
          {...amount('salePrice')}
          label={t('details.productForm.field.salePrice')}
          required
          placeholder="0.00"
        />
        <TextField {...amount('marketPrice')} {...optional} label={t('details.productForm.field.marketPrice')} />
      </FieldPair>
      <FieldPair>
        <TextField
          {...amount('minOrderQuantity')}
          label={t('details.productForm.field.minOrderQuantity')}
          optional
          placeholder="1"
        />
        <TextField
          {...amount('availableQuantity')}
          label={t('details.productForm.field.availableQuantity')}
          optional
          placeholder="0"
        />
      </FieldPair>
      <ShelfControl value={sku.status} onChange={(status) => change({ status })} />
      <FlagChips
        flags={{
          autoStockEnabled: t('details.productForm.flag.autoStock'),
          isWeight: t('details.productForm.flag.weighted'),
        }}
        values={sku}
        onChange={change}
      />
    </SurfaceCard>
  );
});
