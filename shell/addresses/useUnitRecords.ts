import { useRouter } from "expo-router";
import { accountHref, followUpHref, ownerHref, unitHref } from "./records";
import { useRecordTab } from "./useRecordTab";

/** Opens units, their accounts and their owners in the tab that the screen stands in. */
export function useUnitRecords() {
  const router = useRouter();
  const tab = useRecordTab();
  return {
    tab,
    openUnit: (id: string) => router.push(unitHref(tab, id)),
    openAccount: (unitId: string) => router.push(accountHref(tab, unitId)),
    openOwner: (id: string) => router.push(ownerHref(tab, id)),
    openFollowUp: (unitId: string) => router.push(followUpHref(tab, unitId)),
  };
}
