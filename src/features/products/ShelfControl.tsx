import { useI18n } from '@/i18n/i18n';
import { SegmentedControl } from '@/ui/SegmentedControl';
import { shelfTexts } from './skus/skuRules';

type Props = { value: 0 | 1; onChange: (status: 0 | 1) => void };

/** Switches a product or an SKU on or off the shelf. */
export function ShelfControl({ value, onChange }: Props) {
  const { t } = useI18n();
  return (
    <SegmentedControl
      label={t('details.productMaintenance.field.status')}
      options={([1, 0] as const).map((status) => ({ value: status, label: t(shelfTexts[status]) }))}
      value={value}
      onChange={onChange}
    />
  );
}
