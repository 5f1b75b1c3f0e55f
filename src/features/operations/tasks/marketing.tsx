/*
 * Defines the marketing module: seven campaign lists made by one function, plus the settings,
 * which show a component instead of rows. A campaign's kind selects its view right, its API call,
 * its totals and its card, so these stay together. The introduction card is handed over as the
 * module's `Top`.
 */
import { marketingLists, type MarketingActivityRecord, type MarketingKind } from '@/frame/api/marketing/activities';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { MarketingActivityCard } from '../../marketing/MarketingActivityCard';
import { marketingKinds } from '../../marketing/marketingKinds';
import { MarketingSettings } from '../../marketing/MarketingSettings';
import { MarketingTotals } from '../../marketing/MarketingTotals';
import type { ListTask, ModulePartProps, ModuleRows } from '../moduleTask';

/**
 * Message keys are in camel case while kinds carry hyphens, hence the separate name: the kind
 * `money-off` goes with the texts of `moneyOff`.
 */
type TextName = 'promotion' | 'coupon' | 'recharge' | 'moneyOff' | 'registerCoupon' | 'package' | 'presale';

/** The list of one kind of campaign; `name` is the one in the keys of its texts. */
function campaigns(kind: MarketingKind, name: TextName): ListTask<MarketingActivityRecord> {
  return {
    view: marketingKinds[kind].view,
    tab: `operations.marketing.tab.${name}`,
    title: `operations.marketing.title.${name}`,
    description: `operations.taskDescription.marketing.${name}`,
    empty: `operations.empty.marketing.${name}`,
    // The search is ignored and just the paging is passed on.
    request: (_, paging) => marketingLists[kind](paging),
    // Tries the fields in this order, so a record without an `id` can still be told apart by its
    // activity, coupon or package number.
    keyOf: (record) => firstPresent(record, 'id', 'activityNo', 'couponNo', 'packageNo'),
    // Receives the whole reply rather than single rows, as the totals concern the list.
    summary: (_, reply) => <MarketingTotals kind={kind} reply={reply} />,
    card: (record) => <MarketingActivityCard kind={kind} record={record} />,
  };
}

/**
 * The keys must be the task names from the tab order. `MarketingIntroduction` can be used before
 * its definition because function declarations are hoisted.
 */
export const marketing: ModuleRows<'marketing'> = {
  tasks: {
    promotion: campaigns('promotion', 'promotion'),
    coupon: campaigns('coupon', 'coupon'),
    recharge: campaigns('recharge', 'recharge'),
    'money-off': campaigns('money-off', 'moneyOff'),
    'register-coupon': campaigns('register-coupon', 'registerCoupon'),
    package: campaigns('package', 'package'),
    presale: campaigns('presale', 'presale'),
    'marketing-setting': {
      view: Permissions.marketingSettingView,
      tab: 'operations.marketing.tab.marketingSetting',
      title: 'operations.marketing.title.marketingSetting',
      description: 'operations.taskDescription.marketing.marketingSetting',
      Content: MarketingSettings,
    },
  },
  Top: MarketingIntroduction,
};

function MarketingIntroduction({ task }: ModulePartProps) {
  // Called ahead of the early return, since React needs the same hooks on every render.
  const { t } = useI18n();
  // Without a chosen task the introduction is left out.
  if (!task) return null;
  return (
    <SurfaceCard>
      <AppText weight="bold">{t('operations.marketing.summary.title')}</AppText>
      <AppText size="sm" color="secondary">
        {t('operations.marketing.summary.description')}
      </AppText>
    </SurfaceCard>
  );
}
