import { useI18n } from '@/i18n/i18n';
import { FieldPair } from '@/ui/FieldPair';
import { TextField } from '@/ui/TextField';

type Typed = { value: string; onChangeText: (text: string) => void };

/** When goods were made, and until when they keep. */
export function ShelfLifeFields({ production, expiry }: { production: Typed; expiry: Typed }) {
  const { t } = useI18n();
  return (
    <FieldPair>
      <TextField
        {...production}
        label={t('details.purchaseInbound.field.productionDate')}
        optional
        placeholder="YYYY-MM-DD"
      />
      <TextField {...expiry} label={t('details.stock.field.expiry')} optional placeholder="YYYY-MM-DD" />
    </FieldPair>
  );
}
