import { WorkbenchScreen } from '@/features/workbench/WorkbenchScreen';

export default function WorkbenchRoute() {
  return <WorkbenchScreen />;
}
