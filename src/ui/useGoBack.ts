import { useRouter, type Href } from 'expo-router';

/** Steps back or, on a page that was opened by a link or a reload, up to its parent. */
export function useGoBack(parent: Href = '/'): () => void {
  const router = useRouter();
  return () => (router.canGoBack() ? router.back() : router.replace(parent));
}
