import { useCan, useMe } from "@/shell/me";

/** Who may write to the owners. While support is in the residence nobody does, so that nobody speaks for the syndic. */
export function useWrites() {
  const can = useCan();
  const { data: me } = useMe();
  const isOpen = !!me && !me.active_support_sessions?.length;
  return {
    create: isOpen && can("announcements.create"),
    change: isOpen && can("announcements.change"),
    /** The paper of what is published. */
    print: isOpen && can("announcements.see"),
  };
}
