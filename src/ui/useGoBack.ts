import { useRoute, useRouter, type Href } from 'expo-router';

/** Steps back or, on a page that was opened by a link or a reload, up to its parent. */
export function useGoBack(parent?: Href): () => void {
  const router = useRouter();
  // Only a page that was opened by its address has a path, and what lies under it is the first tab.
  const isLinked = useRoute().path !== undefined;
  return () => {
    if (router.canGoBack() && !(parent && isLinked)) router.back();
    else router.dismissTo(parent ?? '/');
  };
}
