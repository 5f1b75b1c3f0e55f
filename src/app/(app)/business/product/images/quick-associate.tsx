import { QuickAssociateScreen } from '@/features/products/QuickAssociateScreen';

export default function QuickAssociateRoute() {
  return <QuickAssociateScreen />;
}
