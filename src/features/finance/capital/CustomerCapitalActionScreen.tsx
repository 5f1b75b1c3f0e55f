import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useCanAccess } from '@/frame/access';
import { financeApi } from '@/frame/api/finance/calls';
import { customerWallet, type CapitalAdjustment } from '@/frame/api/finance/customerCapitals';
import { outdatedByPayment } from '@/frame/api/finance/receipts';
import { firstPresent } from '@/frame/firstPresent';
import { typedMoney } from '@/frame/numbers';
import { Permissions } from '@/frame/permissions';
import { display, money, optionalText } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { DetailRow } from '@/ui/DetailRow';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { SentFields } from '@/ui/SentFields';
import { SubmitBar } from '@/ui/SubmitBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { numberInput, TextField } from '@/ui/TextField';
import { useForm } from '@/ui/useForm';
import { invalidAmount } from '../amounts';

const adjustments = {
  recharge: {
    right: Permissions.financeCustomerCapitalRecharge,
    send: financeApi.customerWalletRecharge,
    tone: 'primary',
    title: 'finance.customerCapital.title.recharge',
    amount: 'finance.customerCapital.field.rechargeAmount',
    question: 'finance.customerCapital.confirm.rechargeTitle',
    done: 'finance.customerCapital.message.rechargeSubmitted',
  },
  deduct: {
    right: Permissions.financeCustomerCapitalDeduct,
    send: financeApi.customerWalletDeduct,
    tone: 'danger',
    title: 'finance.customerCapital.title.deduct',
    amount: 'finance.customerCapital.field.deductionAmount',
    question: 'finance.customerCapital.confirm.deductTitle',
    done: 'finance.customerCapital.message.deductionSubmitted',
  },
} as const;

type Props = {
  /** 0 where the address names no customer. */
  customerId: number;
  kind: keyof typeof adjustments;
};

/** Puts money onto a customer's balance, or takes some off it. */
export function CustomerCapitalActionScreen({ customerId, kind }: Props) {
  const { t } = useI18n();
  const { right, send, tone, title, amount: amountLabel, question, done } = adjustments[kind];
  const refusal = useRefusal([useCanAccess([right]), 'finance.customerCapital.permission.action']);
  const canView = useCanAccess([Permissions.financeCustomerCapitalView]);
  const wallet = useQuery({ ...customerWallet(customerId), enabled: !refusal && customerId > 0 });
  const isShown = wallet.isSuccess && wallet.data !== null && !wallet.isFetching;
  const capital = wallet.data ?? {};
  const customerName = display(firstPresent(capital, 'customerName', 'name'));
  const detail = { pathname: '/(app)/finance/customer-capitals/[id]', params: { id: customerId } } as const;

  const form = useForm({
    filled: { amount: '', reason: '' },
    begun: ({ amount, reason }) => Boolean(amount.trim() || reason.trim()),
    check: ({ amount }) =>
      typedMoney(amount) > 0
        ? undefined
        : invalidAmount(t, amount, t(amountLabel), 'finance.customerCapital.validation.invalidAmountDescription'),
    question: ({ amount }) => ({
      title: t(question),
      message: `${customerName}\n${money(typedMoney(amount))}`,
      confirmLabel: t('finance.customerCapital.action.submit'),
      cancelLabel: t('finance.customerCapital.action.review'),
      destructive: tone === 'danger',
    }),
    body: ({ amount, reason }): CapitalAdjustment => ({ amount: typedMoney(amount), remark: optionalText(reason) }),
    name: ['customer-capital', customerId, kind],
    run: (body) => send(customerId, body),
    onlineOnly: true,
    refresh: outdatedByPayment,
    success: { title: t('finance.customerCapital.message.done'), message: t(done) },
    about: [t(title), customerName],
    whereToLook: canView ? { title: t('finance.customerCapital.title.detail'), address: detail } : undefined,
    finish: () => ({
      label: t('finance.customerCapital.action.backToDetail'),
      go: () => router.dismissTo(detail),
    }),
  });

  return (
    <PageScreen
      title={t(title)}
      parent={detail}
      refusal={refusal}
      footer={
        <SubmitBar
          form={form}
          label={t('finance.customerCapital.action.submit')}
          failure={t('finance.customerCapital.error.submitFailed')}
          tone={tone}
          // After a lost reply only a balance that was read since shows whether the money has moved.
          disabled={!isShown || wallet.dataUpdatedAt < form.unansweredAt}
        />
      }
    >
      <QueryState {...loadStateOf(wallet)}>
        <SurfaceCard>
          <AppText size="lg" weight="bold">
            {customerName}
          </AppText>
          <DetailRow
            label={t('finance.customerCapital.field.currentBalance')}
            value={money(firstPresent(capital, 'balance', 'balanceAmount'))}
          />
          <DetailRow label={t('finance.customerCapital.field.currentDebt')} value={money(capital.debtAmount)} />
        </SurfaceCard>
      </QueryState>
      {wallet.isLoading ? null : (
        <SentFields sent={form.sent}>
          <SurfaceCard>
            <TextField {...form.field('amount')} label={t(amountLabel)} required {...numberInput} />
            <TextField
              {...form.field('reason')}
              label={t('finance.customerCapital.field.reason')}
              optional
              multiline
              placeholder={t('finance.customerCapital.placeholder.reason')}
            />
          </SurfaceCard>
        </SentFields>
      )}
    </PageScreen>
  );
}
