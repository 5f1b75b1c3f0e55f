import { View } from 'react-native';
import type { ProductCategoryRecord } from '@/frame/api/products/categories';
import { display, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { CardHead } from '@/ui/CardHead';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { lowestPrice, type ProductDraft } from './productDraft';

type Props = {
  draft: ProductDraft;
  category: ProductCategoryRecord | undefined;
  save: { label: string; disabled: boolean; loading: boolean; onPress: () => void };
};

/** The product before it is saved. */
export function ProductSummaryCard({ draft, category, save: { label, ...save } }: Props) {
  const { t } = useI18n();
  return (
    <SurfaceCard>
      <AppText size="xs" color="secondary">
        {t('details.productForm.label.currentProduct')}
      </AppText>
      <CardHead
        title={display(draft.name, t('details.productForm.placeholder.unnamedProduct'))}
        lines={[display(category?.name, t('details.productForm.placeholder.uncategorized'))]}
        end={
          <View>
            <AppText weight="bold" align="right">
              SKU {draft.skus.length}
            </AppText>
            <AppText size="xs" color="secondary" align="right">
              {t('details.productForm.label.minPrice')}: {money(lowestPrice(draft.skus))}
            </AppText>
          </View>
        }
      />
      <Button {...save}>{label}</Button>
    </SurfaceCard>
  );
}
