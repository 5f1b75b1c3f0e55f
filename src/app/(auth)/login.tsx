import { SignInGate } from '@/features/sign-in/SignInGate';

export default function LoginRoute() {
  return <SignInGate loading="app.loading.session" />;
}
