import { RegistrationScreen } from '@/features/registration/RegistrationScreen';
import { AwaitTexts } from '@/ui/AwaitTexts';

export default function RegisterRoute() {
  return (
    <AwaitTexts>
      <RegistrationScreen />
    </AwaitTexts>
  );
}
