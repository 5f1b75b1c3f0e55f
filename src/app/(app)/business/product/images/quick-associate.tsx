import { QuickAssociateScreen } from '@/features/products/images/QuickAssociateScreen';

export default function QuickAssociateRoute() {
  return <QuickAssociateScreen />;
}
