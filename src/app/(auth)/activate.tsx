import { useLocalSearchParams } from 'expo-router';
import { ActivationScreen } from '@/features/registration/ActivationScreen';
import { AwaitTexts } from '@/ui/AwaitTexts';

export default function ActivateRoute() {
  const { token } = useLocalSearchParams<{ token?: string | string[] }>();
  return (
    <AwaitTexts>
      <ActivationScreen token={([token].flat()[0] ?? '').trim()} />
    </AwaitTexts>
  );
}
