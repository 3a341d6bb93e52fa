import { showDialog } from "@/core/device/dialogs";
import { openAppSettings } from "@/core/device/links";
import { type PickedFile, photoName, pickFile } from "@/core/files";
import { useT } from "@/core/messages";
import { showMenu } from "@/ui";

type Options = {
  /** Offers a PDF from the phone beside the photos. */
  pdf?: boolean;
  /** The picture is a logo: what is clear in it stays clear. */
  clear?: boolean;
};

/** Lets the user take a photo or choose a file; null when nothing came of it. Closing the menu settles nothing. */
export function useChooseFile() {
  const t = useT("mobile.files");

  const pick = async (kind: Parameters<typeof pickFile>[0], clear: boolean): Promise<PickedFile | null> => {
    try {
      const picked = await pickFile(kind, photoName(t("photo")), clear);
      if (picked !== "denied") return picked;
      showDialog({
        title: t("deniedTitle"),
        message: t("deniedBody"),
        buttons: [
          { label: t("cancel"), style: "cancel" },
          { label: t("settings"), run: () => void openAppSettings() },
        ],
      });
    } catch {
      showDialog({ title: t("failedTitle"), message: t("failedBody"), buttons: [{ label: t("ok") }] });
    }
    return null;
  };

  return ({ pdf = true, clear = false }: Options = {}) =>
    new Promise<PickedFile | null>((resolve) => {
      const options = [
        { label: t("camera"), run: () => resolve(pick("camera", clear)) },
        { label: t("library"), run: () => resolve(pick("library", clear)) },
      ];
      if (pdf) options.push({ label: t("pdf"), run: () => resolve(pick("file", clear)) });
      showMenu(t("menuTitle"), options, t("cancel"));
    });
}
