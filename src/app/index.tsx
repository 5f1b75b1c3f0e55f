import { SignInGate } from '@/features/sign-in/SignInGate';

/** The start shows the sign-in screen itself: another address would only cost time. */
export default function IndexRoute() {
  return <SignInGate loading="app.loading.workspace" />;
}
