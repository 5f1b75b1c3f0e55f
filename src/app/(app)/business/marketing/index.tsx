import { ModuleHomeScreen } from '@/features/operations/ModuleHomeScreen';

export default function MarketingBusinessRoute() {
  return <ModuleHomeScreen module="marketing" />;
}
