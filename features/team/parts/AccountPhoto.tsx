/*
 * Lets the user add, change or remove the account's photo, and remove or go and choose a built-in
 * avatar. Both removals and the upload go through the same `useWrite`, which is given
 * `refreshAccount`, so this section keeps no copy of the photo or avatar key and draws them from
 * `me`.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { placeHref, useRecordTab } from "@/shell/addresses";
import { fileBody, usePicture } from "@/shell/files";
import { useWrite } from "@/shell/kits/act";
import type { MeRecord } from "@/shell/me";
import { refreshAccount } from "@/shell/refresh";
import { Row, Section } from "@/ui";

/** The picture that stands for the account: a photo, else one of the built-in avatars. */
export function AccountPhoto({ me }: { me: MeRecord }) {
  const t = useT("syndics.account.profile.photo");
  const words = useT("mobile.myAccount");
  const router = useRouter();
  const tab = useRecordTab();
  const { busy: writing, send, ask } = useWrite(refreshAccount, words);
  // Runs with the picture once one is chosen. `fileBody` is awaited inside `call`, so a picture
  // that can't be read rejects the same promise as a failed upload.
  const photo = usePicture((picture) =>
    send({
      call: async () => api.put("/me/photo/", { body: await fileBody(picture) }),
      done: t("saved"),
    }),
  );
  // Covers both the choosing and the writing. While either goes on, the photo row and both removal
  // rows lose their `onPress`, so no second write starts from them; the avatar row stays open
  // because it only navigates.
  const busy = writing || photo.busy;
  // With a photo and an avatar key both set, the footer explains which one is shown instead of
  // giving the photo rules.
  const hasPhoto = !!me.photo_url;

  const removePhoto = () =>
    ask({
      title: t("remove.title"),
      body: t("remove.description"),
      submit: t("remove.confirm"),
      destructive: true,
      call: () => api.delete("/me/photo/"),
      done: t("remove.done"),
    });
  const removeAvatar = () =>
    void send({ call: () => api.delete("/me/avatar-key/"), done: t("avatar.removed") });
  return (
    <Section
      title={t("title")}
      footer={hasPhoto && me.avatar_key ? t("avatar.photoFirst") : `${t("description")} ${t("rules")}`}
    >
      <Row
        icon="camera"
        title={t(hasPhoto ? "change" : "add")}
        value={busy ? words("sending") : undefined}
        ltrValue={false}
        onPress={busy ? undefined : photo.choose}
        testID="photo"
      />
      <Row
        icon="smile"
        title={t("avatar.choose")}
        onPress={() => router.push(placeHref(tab, "avatars"))}
        testID="avatar"
      />
      {hasPhoto && (
        <Row
          icon="trash"
          title={t("removeButton")}
          destructive
          onPress={busy ? undefined : removePhoto}
          testID="photo-remove"
        />
      )}
      {me.avatar_key && (
        <Row
          icon="trash"
          title={t("avatar.remove")}
          destructive
          onPress={busy ? undefined : removeAvatar}
          testID="avatar-remove"
        />
      )}
    </Section>
  );
}
