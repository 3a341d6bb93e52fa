import { useRouter } from "expo-router";

/** One screen back. A screen that was opened by its address has none before it: the start then decides. */
export function useGoBack(): () => void {
  const router = useRouter();
  return () => (router.canGoBack() ? router.back() : router.replace("/"));
}
