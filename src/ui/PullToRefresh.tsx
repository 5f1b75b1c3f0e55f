import { RefreshControl, type Animated, type RefreshControlProps } from 'react-native';
import { Colors } from './theme';

export type PullToRefreshProps = RefreshControlProps & { onRefresh: () => void; pullDistance: Animated.Value };

export type RefreshButtonProps = { label: string; refreshing: boolean; onPress: () => void };

/** The platform's own pull, for `refreshControl` of a scroll view, which adds properties to it. */
export function PullToRefresh({ pullDistance, ...control }: PullToRefreshProps) {
  return (
    <RefreshControl
      colors={[Colors.light.accent, '#22C987', '#FF982F']}
      progressBackgroundColor={Colors.light.backgroundElement}
      title=""
      tintColor="transparent"
      {...control}
    />
  );
}

/** A phone refreshes by the pull alone, which its screen readers know as well. */
export function RefreshButton(_: RefreshButtonProps) {
  return null;
}
