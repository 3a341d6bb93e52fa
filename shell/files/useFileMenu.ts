import { showDialog } from "@/core/device/dialogs";
import { openAppSettings } from "@/core/device/links";
import { type DistantFile, type PickedFile, photoName, pickFile } from "@/core/files";
import { useT } from "@/core/messages";
import { showMenu } from "@/ui";
import { askFirst } from "../question";

export type ChooseOptions = {
  /** Offers a PDF from the phone beside the photos. */
  pdf?: boolean;
  /** The picture is a logo: what is clear in it stays clear. */
  clear?: boolean;
};

/**
 * A file that the user is choosing. Camera, copying and making a photo small take seconds on a cheap phone, most of
 * them with the app in front again: whoever waits for the file may have to say so.
 */
type Coming = {
  /** What is known of it already. */
  expected: PickedFile;
  /** Null when nothing came of it; the user knows why. */
  file: Promise<PickedFile | DistantFile | null>;
};

/** The menu that takes a photo or chooses a file, and tells as soon as one of its ways is taken. */
export function useFileMenu() {
  const t = useT("mobile.files");

  const pick = async (...how: Parameters<typeof pickFile>): Promise<PickedFile | DistantFile | null> => {
    try {
      const picked = await pickFile(...how);
      if (picked === null || typeof picked === "object") return picked;
      const [title, body] =
        picked === "cameraDenied"
          ? [t("deniedTitle"), t("deniedBody")]
          : [t("storageDeniedTitle"), t("storageDeniedBody")];
      askFirst({ title, body, keep: t("cancel"), submit: t("settings") }, () => void openAppSettings());
    } catch {
      showDialog({ title: t("failedTitle"), message: t("failedBody"), buttons: [{ label: t("ok") }] });
    }
    return null;
  };

  return ({ pdf = true, clear = false }: ChooseOptions, taken: (coming: Coming) => void) => {
    const photo = (from: "camera" | "library") => () => {
      const name = photoName(t("photo"));
      const expected = { uri: "", name, type: "image/jpeg", isPhoto: true };
      taken({ expected, file: pick(from, name, clear) });
    };
    const options = [
      { label: t("camera"), run: photo("camera") },
      { label: t("library"), run: photo("library") },
    ];
    const expected = { uri: "", name: "PDF", type: "application/pdf", isPhoto: false };
    if (pdf) options.push({ label: t("pdf"), run: () => taken({ expected, file: pick("file", "") }) });
    showMenu(t("menuTitle"), options, t("cancel"));
  };
}
