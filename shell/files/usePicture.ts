import { useState } from "react";
import { forgetPicked, type PickedFile } from "@/core/files";
import { markSession } from "@/core/session/resets";
import { useFileMenu } from "./useFileMenu";

/**
 * The one picture of an account or a residence. It counts as on its way from the choice on, since a cheap phone takes
 * seconds to make it small: until it has arrived, no other can be chosen.
 */
export function usePicture(send: (picture: PickedFile) => Promise<unknown>, { clear = false } = {}) {
  const open = useFileMenu();
  const [busy, setBusy] = useState(false);
  const choose = () =>
    open({ pdf: false, clear }, async ({ file }) => {
      const isSameSession = markSession();
      setBusy(true);
      const picture = await file;
      if (picture && isSameSession()) await send(picture);
      if (picture) forgetPicked(picture);
      setBusy(false);
    });
  return { busy, choose };
}
