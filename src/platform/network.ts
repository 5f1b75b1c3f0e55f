import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { Platform } from 'react-native';

/** What the device says; `null` where it doesn't know. */
export type Connectivity = { isConnected: boolean | null; isInternetReachable: boolean | null };

// Where the system doesn't tell whether the internet answers, the library would ask a web site of its own choice,
// which some countries don't reach. The app asks the company's server instead.
NetInfo.configure({ reachabilityShouldRun: () => false });
const systemTells = () => Platform.OS === 'android';

/** Reports the state at the start and each change; returns the function that stops this. */
export function watchNetwork(onChange: (state: Connectivity) => void, onFailure: () => void): () => void {
  const report = ({ isConnected, isInternetReachable }: NetInfoState) =>
    onChange({ isConnected, isInternetReachable: systemTells() ? isInternetReachable : null });
  const stop = NetInfo.addEventListener(report);
  NetInfo.fetch().then(report, onFailure);
  return stop;
}
