/*
 * Loads the marketing settings and shows them on a card with nothing to change. `QueryState` deals
 * with the state of the query, and the card turns raw values into text: switches into enabled or
 * disabled, the timing code into its label.
 */
import { useQuery } from '@tanstack/react-query';
import { marketingSettings, type MarketingSettingsRecord } from '@/frame/api/marketing/settings';
import { labelOf } from '@/frame/codes';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { ListTitle } from '@/ui/ListTitle';
import { Metric, Metrics } from '@/ui/Metric';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { StatusBadge } from '@/ui/StatusBadge';
import { SurfaceCard } from '@/ui/SurfaceCard';

/** How the company's marketing is set up, to read only. */
export function MarketingSettings() {
  const { t } = useI18n();
  // The card's props are evaluated even while the query has no data, hence the empty record as a
  // stand-by below.
  const settings = useQuery(marketingSettings);
  return (
    <QueryState {...loadStateOf(settings)}>
      <ListTitle title={t('operations.marketing.title.marketingSetting')} query={settings} />
      <MarketingSettingsCard record={settings.data ?? {}} />
    </QueryState>
  );
}

/**
 * Keyed by the code that the settings hold; a new code needs its label here.
 */
const splitTimings: Record<string, MessageKey> = {
  cart: 'operations.marketing.packageSplit.cart',
  checkout: 'operations.marketing.packageSplit.checkout',
};

function MarketingSettingsCard({ record }: { record: MarketingSettingsRecord }) {
  const { t } = useI18n();
  // `configValue` may be null or missing; the empty object keeps the destructuring from throwing,
  // and all three values are then undefined.
  const { autoGeneratePackageSku, enableStaffPresaleOrder, packageSplitTiming } = record.configValue ?? {};
  // Accepts a switch as a boolean or as 1 and 0. The comparisons are strict on purpose of the
  // third case: a plain truth test would report a missing setting as disabled, whereas here
  // undefined falls through to `display` and reads "-". The string "1" isn't taken for a switch
  // either and is shown as it is.
  const switchText = (value: unknown) => {
    if (value === true || value === 1) return t('operations.marketing.boolean.enabled');
    if (value === false || value === 0) return t('operations.marketing.boolean.disabled');
    return display(value);
  };
  return (
    <SurfaceCard>
      <CardHead
        title={display(record.configName, t('operations.marketing.settings.fallbackName'))}
        lines={[t('operations.marketing.settings.description')]}
        end={<StatusBadge status="active" label={t('operations.marketing.settings.readOnly')} />}
      />
      <Metrics>
        <Metric label={t('operations.marketing.settings.packageSku')} value={switchText(autoGeneratePackageSku)} />
        <Metric label={t('operations.marketing.settings.staffPresale')} value={switchText(enableStaffPresaleOrder)} />
      </Metrics>
      <AppText size="sm" color="secondary">
        {t('operations.marketing.settings.packageSplitTiming')}: {labelOf(splitTimings, packageSplitTiming, t)}
      </AppText>
    </SurfaceCard>
  );
}
