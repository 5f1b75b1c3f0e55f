import { Redirect } from 'expo-router';

/** An address of nowhere, such as a mistyped or outdated link, leads to the start. */
export default function UnknownRoute() {
  return <Redirect href="/" />;
}
