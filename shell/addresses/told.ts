import { type Href, usePathname } from "expo-router";
import { create } from "zustand";
import { onReset } from "@/core/session/resets";

const useTold = create<{ path?: string; said?: string }>(() => ({}));
onReset(() => useTold.setState({}, true));

/** What a form says as it leads on to the record that it has made. */
export const tellOnTheWay = (place: Href, said: string | undefined) =>
  useTold.setState({ path: typeof place === "string" ? place.split("?")[0] : undefined, said }, true);

/**
 * What was said on the way to this page. The notice itself soon goes, and a page that can't be read would leave nothing
 * of what was recorded.
 */
export function useToldOnTheWay(): string | undefined {
  const here = usePathname();
  const { path, said } = useTold();
  return path === here ? said : undefined;
}
