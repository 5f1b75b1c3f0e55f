import { queryOptions } from '@tanstack/react-query';
import type { Flag, Text } from '../fields';
import { marketingApi } from './calls';

export type MarketingSettingsRecord = {
  configName?: Text;
  configValue?: {
    /** Whether a package gets an SKU of its own. */
    autoGeneratePackageSku?: Flag;
    enableStaffPresaleOrder?: Flag;
    /** When a package falls apart into its products: "cart" or "checkout". */
    packageSplitTiming?: Text;
  } | null;
};

export const marketingSettings = queryOptions({
  queryKey: ['marketing', 'settings'],
  queryFn: marketingApi.settings,
});
