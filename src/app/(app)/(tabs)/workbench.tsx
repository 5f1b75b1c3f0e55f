import { WorkbenchScreen } from '@/features/home/WorkbenchScreen';

export default function WorkbenchRoute() {
  return <WorkbenchScreen />;
}
