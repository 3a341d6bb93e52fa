/*
 * Offers the changes to a residence's logo and the way to the form for its details. Choosing a
 * picture uploads it at once through useWrite, while removing the logo asks for confirmation
 * first; both share one busy state. Whether the reader may do any of this is not tested here:
 * Profile shows the section only to those who may.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { officeFormHref, placeHref } from "@/shell/addresses";
import { fileBody, usePicture } from "@/shell/files";
import { useWrite } from "@/shell/kits/act";
import { refreshResidence } from "@/shell/refresh";
import { Row, Section } from "@/ui";
import type { ResidenceProfile } from "../data/profile";

/** What can be done about the logo and the details, for those who may. */
export function LogoSection({ profile }: { profile: ResidenceProfile }) {
  const t = useT("syndics.residenceDetails.logo");
  const office = useT("mobile.office");
  const router = useRouter();
  // Both writes go through this one useWrite, so they share its busy flag and the same refresh of
  // the residence.
  const { busy: writing, send, ask } = useWrite(refreshResidence, office);
  const logo = usePicture(
    (picture) =>
      send({
        // The file is turned into a request body inside the call, so a failure there rejects the
        // call like a failed upload.
        call: async () => api.put("/residence/logo/", { body: await fileBody(picture) }),
        done: t("changed"),
      }),
    { clear: true },
  );
  // Covers both the picture being picked and the request under way. While it holds, change and
  // remove lose their onPress, so a second write can't start from these rows.
  const busy = writing || logo.busy;
  // Decides the wording and the rows: with a logo it can be changed or removed, without one it can
  // be added or a placeholder chosen.
  const hasLogo = !!profile.logo_url;

  const remove = () =>
    ask({
      title: t("removeTitle"),
      body: t("removeBody"),
      submit: t("remove"),
      destructive: true,
      call: () => api.delete("/residence/logo/", {}),
      done: t("removed"),
    });

  return (
    <Section title={t("title")} footer={t("help")}>
      <Row
        icon="camera"
        title={t(hasLogo ? "change" : "add")}
        value={busy ? office("sending") : undefined}
        ltrValue={false}
        onPress={busy ? undefined : logo.choose}
        testID="residence-logo-change"
      />
      {hasLogo && (
        <Row
          icon="trash"
          destructive
          title={t("remove")}
          onPress={busy ? undefined : remove}
          testID="residence-logo-remove"
        />
      )}
      {!hasLogo && (
        <Row
          icon="image"
          title={t("placeholder.choose")}
          subtitle={t("placeholder.description")}
          wholeSubtitle
          onPress={() => router.push(placeHref("more", "placeholder-logos"))}
          testID="residence-placeholder-choose"
        />
      )}
      <Row
        icon="edit"
        title={office("settings.edit")}
        onPress={() => router.push(officeFormHref("residence"))}
        testID="residence-edit"
      />
    </Section>
  );
}
