import { useQueryClient } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { api, isApiError } from "@/core/api";
import type { Language } from "@/core/format";
import { useT } from "@/core/messages";
import { announcementHref, boardPaperHref, useGivenTab, useGoBack, useGoOn } from "@/shell/addresses";
import { type FormOf, useDraft, useForm, way } from "@/shell/kits/form";
import type { MeRecord } from "@/shell/me";
import { refreshAnnouncements } from "@/shell/refresh";
import {
  type AnnouncementDraft,
  draftOfAnnouncement,
  EMPTY_ANNOUNCEMENT,
  languageState,
  publishIssues,
} from "../data/announcementDraft";
import { announcementSaver, NO_DRAFT, type Outcome } from "../data/announcementSaver";
import { type Announcement, isPublished } from "../data/announcements";
import { useWrites } from "../data/useWrites";

type Done = { id: string; outcome: Outcome };

export type AnnouncementForm = FormOf<AnnouncementDraft>;

/** What the form can do beside its main button. */
export type AnnouncementWay = "draft" | "paper" | "remove";

/**
 * The form of an announcement and its ways out: a correction, a publication, a draft that is kept, looked at as a paper,
 * or deleted. One language is on screen at a time; the one that has a problem comes up.
 */
export function useAnnouncementForm(me: MeRecord, announcement: Announcement | undefined) {
  const t = useT("syndics.announcements.form");
  const client = useQueryClient();
  const goBack = useGoBack();
  const leaveRecord = useGoBack(2);
  const isDeleted = useRef(false);
  const goOn = useGoOn();
  const tab = useGivenTab("more");
  const { create: mayPublish } = useWrites();
  const [language, setLanguage] = useState<Language>(me.language === "ar" ? "ar" : "fr");
  const [saver] = useState(() => announcementSaver(announcement?.id));
  const start = announcement ? draftOfAnnouncement(announcement) : EMPTY_ANNOUNCEMENT;
  const edit = useDraft(start, { edits: !!announcement });
  const { draft } = edit;
  const kind = announcement && isPublished(announcement) ? "correct" : mayPublish ? "publish" : "draft";
  const trouble = troubleIn(draft, language);

  const save = async (sent: AnnouncementDraft) => {
    try {
      const id = await saver.save(sent, edit.now);
      // From here on this is what the server holds, whatever becomes of the next request.
      edit.keep(sent);
      return id;
    } catch (error) {
      const refused = isApiError(error) && refusedLanguage(Object.keys(error.errors), language);
      if (refused) setLanguage(refused);
      throw error;
    }
  };
  const keep = async (sent: AnnouncementDraft): Promise<Done> => {
    const outcome = await saver.keeping(sent, edit.now);
    return { id: await save(sent), outcome };
  };
  const correct = async (sent: AnnouncementDraft): Promise<Done> => {
    const outcome = saver.correcting(sent, edit.now);
    return { id: await save(sent), outcome };
  };
  const publish = async (sent: AnnouncementDraft): Promise<Done> => {
    const id = await save(sent);
    try {
      await saver.publish(sent);
    } catch (error) {
      void refreshAnnouncements(client);
      throw error;
    }
    return { id, outcome: "publishedDone" };
  };
  const asking = (question: "publish" | "delete") => ({
    title: t(`${question}Dialog.title`),
    body: t(`${question}Dialog.description`),
    keep: t("cancel"),
    submit: t(`${question}Dialog.confirm`),
    destructive: question === "delete",
  });
  const tooLate = { words: t("alreadyPublished") };
  const common = {
    body: () => draft,
    // A text goes to all owners as it was read.
    sendsAll: true,
    // A draft that a colleague has published is neither kept nor deleted as one.
    does: announcement?.state,
    refresh: refreshAnnouncements,
    refusals: { ANNOUNCEMENT_NOT_EDITABLE: tooLate, [NO_DRAFT]: tooLate },
    // The record of an announcement that was there before lies under the form.
    next: ({ id }: Done) => (announcement ? goBack() : goOn(announcementHref(tab, id))),
    notice: ({ outcome }: Done) => t(outcome),
  };
  const whole = { issues: trouble && { [trouble.field]: t("half") } };
  const ways = {
    correct: { ...common, ...whole, send: correct },
    publish: { ...common, ...whole, send: publish, ask: asking("publish") },
    draft: { ...common, send: keep },
  };
  const form = useForm(edit, ways[kind], {
    draft: way(ways.draft),
    paper: way({ ...ways.draft, next: ({ id }) => goOn(boardPaperHref(tab, id)) }),
    remove: way({
      ...common,
      body: () => ({}),
      leaves: null,
      ask: asking("delete"),
      send: async (_, idempotencyKey) => {
        const path = { announcement_id: announcement?.id ?? "" };
        await api.delete("/announcements/{announcement_id}/", { path, idempotencyKey });
        isDeleted.current = true;
      },
      notice: () => t("deleted"),
      // The form and the record under it are left first: neither could be read again.
      refresh: async (client) => {
        if (!isDeleted.current) await refreshAnnouncements(client);
      },
      next: () => {
        leaveRecord();
        setTimeout(() => void refreshAnnouncements(client));
      },
    }),
  });

  const submit = (asked?: AnnouncementWay) => {
    const isWhole = !asked && kind !== "draft";
    if (isWhole && trouble) setLanguage(trouble.language);
    form.submit(asked);
  };
  return { form, kind, submit, language, setLanguage } as const;
}

/** What keeps a draft from being published, in the language on screen if that has a problem. */
function troubleIn(draft: AnnouncementDraft, shown: Language) {
  if (!publishIssues(draft).length) return undefined;
  const other = shown === "fr" ? "ar" : "fr";
  const isElsewhere = languageState(draft, shown) !== "half" && languageState(draft, other) === "half";
  const language = isElsewhere ? other : shown;
  const field = draft[`title_${language}`].trim() ? `body_${language}` : `title_${language}`;
  return { language, field } as const;
}

/** The language whose texts were refused, when it isn't the one on screen. */
function refusedLanguage(fields: readonly string[], shown: Language): Language | undefined {
  const refused = (["fr", "ar"] as const).filter((language) =>
    fields.some((field) => field === `title_${language}` || field === `body_${language}`),
  );
  return refused.includes(shown) ? undefined : refused[0];
}
