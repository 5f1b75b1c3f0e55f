import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { purchaseApi } from '@/frame/api/purchase/calls';
import {
  outdatedBySupplier,
  supplierCategories,
  supplierDetail,
  type SupplierCategoryRecord,
} from '@/frame/api/purchase/suppliers';
import { uploadSupplierQualification } from '@/frame/api/uploads';
import { Permissions } from '@/frame/permissions';
import { asArray, display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { PhotoField } from '@/ui/PhotoField';
import { firstLoadOf, QueryState } from '@/ui/QueryState';
import { recordOptions } from '@/ui/recordOptions';
import { RecordScreen } from '@/ui/RecordScreen';
import { SentFields } from '@/ui/SentFields';
import { SubmitBar } from '@/ui/SubmitBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { useForm } from '@/ui/useForm';
import { usePhotoUpload } from '@/ui/usePhotoUpload';
import { useRecordToChange } from '@/ui/useRecordToChange';
import { ChoiceTiles } from '@/ui/ChoiceTiles';
import { supplierBody, supplierDraft, supplierProblem } from './supplierDraft';

export function SupplierEditScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const canUpload = useCanAccess([Permissions.supplierQualificationUpload]);
  const { screen, enabled, filled, back } = useRecordToChange({
    id,
    read: supplierDetail(id),
    writes: ['supplier', id],
    rights: [Permissions.supplierUpdate],
    texts: { noRight: 'purchase.supplier.permission.edit', noRecord: 'details.empty.invalidBusinessId' },
    page: { pathname: '/(app)/business/purchase/supplier/[id]', params: { id } },
    list: '/(app)/business/purchase/supplier',
  });
  const categories = useQuery({ ...supplierCategories, enabled });

  const upload = usePhotoUpload({
    upload: uploadSupplierQualification,
    quality: 0.9,
    texts: {
      refused: t('purchase.supplier.error.photoAccess'),
      chooseFailed: t('purchase.common.error.tryLater'),
      uploadFailed: t('purchase.supplier.error.uploadFailed'),
    },
    onUploaded: ({ key, url }) => form.change({ qualificationObjectKey: key, qualificationUrl: url }),
  });
  const form = useForm({
    filled: supplierDraft(filled ?? {}),
    begun: (_, changed) => changed || upload.waiting.length > 0,
    check: (draft) => supplierProblem(draft, t),
    question: {
      title: t('purchase.supplier.action.save'),
      message: t('purchase.supplier.confirm.saveDescription'),
      confirmLabel: t('purchase.common.save'),
      cancelLabel: t('purchase.common.review'),
    },
    latest: async () => {
      const latest = await purchaseApi.supplierDetail(id);
      return latest && supplierDraft(latest);
    },
    body: supplierBody,
    name: ['supplier', id, 'edit'],
    run: (body) => purchaseApi.updateSupplier(id, body),
    refresh: outdatedBySupplier,
    about: [t('purchase.supplier.action.edit'), filled?.name],
    finish: () => ({ label: t('purchase.supplier.title.detail'), go: back }),
  });
  const { categoryId, qualificationUrl, status } = form.values;
  // A category that is no longer in use stays the supplier's until somebody chooses another.
  const ownCategory: SupplierCategoryRecord = { id: filled?.categoryId, name: filled?.categoryName };

  return (
    <RecordScreen
      {...screen}
      title={t('purchase.supplier.action.edit')}
      notFound={t('purchase.supplier.empty.list')}
      reads={[categories]}
      footer={() => (
        <SubmitBar
          form={form}
          label={t('purchase.supplier.action.save')}
          failure={t('purchase.common.error.saveFailed')}
        />
      )}
    >
      {() => (
        <SentFields sent={form.sent}>
          <SurfaceCard>
            <TextField {...form.field('code')} label={t('purchase.supplier.field.code')} optional />
            <TextField {...form.field('name')} label={t('purchase.supplier.field.name')} required />
            <TextField {...form.field('contactName')} label={t('purchase.supplier.field.contact')} required />
            <TextField
              {...form.field('phone')}
              label={t('purchase.supplier.field.contactPhone')}
              required
              keyboardType="phone-pad"
            />
            <AppText size="sm" weight="semibold">
              {t('purchase.supplier.field.category')}
            </AppText>
            <QueryState {...firstLoadOf(categories)}>
              <ChoiceTiles
                label={t('purchase.supplier.field.category')}
                options={recordOptions([...asArray(categories.data), ownCategory], (row) => ({
                  label: display(row.name),
                  description: display(row.code, ''),
                }))}
                value={categoryId}
                onChange={(value) => form.change({ categoryId: value })}
              />
            </QueryState>
            <TextField {...form.field('creditCode')} label={t('purchase.supplier.field.unifiedCreditCode')} optional />
            <TextField {...form.field('address')} label={t('purchase.supplier.field.address')} optional />
            <TextField
              {...form.field('paymentCycleDays')}
              label={t('purchase.supplier.field.paymentCycleDays')}
              optional
              keyboardType="number-pad"
              selectTextOnFocus
            />
            {canUpload ? (
              <PhotoField
                label={t('purchase.supplier.field.qualification')}
                hint="JPG/PNG/WEBP/GIF · 20MB"
                photos={qualificationUrl ? [qualificationUrl] : []}
                upload={upload}
                chooseLabel={t('purchase.supplier.action.uploadQualification')}
                replaceLabel={t('purchase.supplier.action.replaceQualification')}
              />
            ) : null}
            <UnderlineTabs
              options={(['active', 'inactive'] as const).map((value) => ({
                value,
                label: t(`purchase.common.status.${value}`),
              }))}
              value={status}
              onChange={(value) => form.change({ status: value })}
            />
            <TextField {...form.field('remark')} label={t('purchase.common.field.remark')} optional multiline />
          </SurfaceCard>
        </SentFields>
      )}
    </RecordScreen>
  );
}
