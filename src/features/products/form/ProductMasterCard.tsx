import type { ProductCategoryRecord } from '@/frame/api/products/categories';
import { firstPresent } from '@/frame/firstPresent';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { FieldPair } from '@/ui/FieldPair';
import { PhotoField } from '@/ui/PhotoField';
import { recordOptions } from '@/ui/recordOptions';
import { SelectField } from '@/ui/SelectField';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { numberInput, TextField } from '@/ui/TextField';
import type { useForm } from '@/ui/useForm';
import type { PhotoUpload } from '@/ui/usePhotoUpload';
import { ShelfControl } from '../ShelfControl';
import { FlagChips } from './FlagChips';
import type { ProductDraft } from './productDraft';

type Props = {
  form: Pick<ReturnType<typeof useForm<ProductDraft, unknown>>, 'values' | 'change' | 'field' | 'choice'>;
  categories: ProductCategoryRecord[];
  upload: PhotoUpload;
};

/** What all SKUs of a product have in common. */
export function ProductMasterCard({ form, categories, upload }: Props) {
  const { t } = useI18n();
  const { values, change, field } = form;
  const optional = { optional: true, placeholder: t('common.optional') };
  return (
    <SurfaceCard>
      <PhotoField
        label={t('details.productMaintenance.label.mainImage')}
        photos={values.mainImage ? [values.mainImage] : []}
        upload={upload}
        onRemove={() => change({ mainImage: '' })}
      />
      <TextField
        {...field('name')}
        label={t('details.productForm.field.productName')}
        required
        placeholder={t('details.productForm.placeholder.productName')}
      />
      <TextField
        {...field('code')}
        label={t('details.productForm.field.productCode')}
        required
        placeholder={t('details.productForm.placeholder.productCode')}
      />
      <FieldPair>
        <TextField {...field('alias')} {...optional} label={t('details.productForm.field.alias')} />
        <TextField {...field('barcode')} {...optional} label={t('details.productForm.field.barcode')} />
      </FieldPair>
      <TextField
        {...field('unit')}
        label={t('details.productForm.field.baseUnit')}
        optional
        placeholder={t('details.productForm.placeholder.baseUnit')}
      />
      <SelectField
        {...form.choice('categoryId')}
        label={t('details.productForm.field.productCategory')}
        optional
        placeholder={t('details.productForm.placeholder.selectCategory')}
        emptyText={t('details.productForm.empty.noCategories')}
        allowClear
        clearLabel={t('details.productForm.label.noCategory')}
        options={recordOptions(categories, (category) => ({
          label: display(firstPresent(category, 'name', 'label', 'code')),
          description: display(category.code, ''),
        }))}
      />
      <FieldPair>
        <TextField
          {...field('taxRate')}
          {...numberInput}
          label={t('details.productForm.field.taxRate')}
          optional
          placeholder="0"
        />
        <TextField
          {...field('sort')}
          {...numberInput}
          label={t('details.productForm.field.sort')}
          keyboardType="number-pad"
          optional
          placeholder="0"
        />
      </FieldPair>
      <ShelfControl value={values.status} onChange={(status) => change({ status })} />
      <FlagChips
        flags={{
          isTimePrice: t('details.productForm.flag.timePrice'),
          isPackage: t('details.productForm.flag.package'),
          isBom: 'BOM',
        }}
        values={values}
        onChange={change}
      />
      <TextField
        {...field('description')}
        label={t('details.productForm.field.description')}
        optional
        multiline
        placeholder={t('details.productForm.placeholder.productDescription')}
      />
    </SurfaceCard>
  );
}
