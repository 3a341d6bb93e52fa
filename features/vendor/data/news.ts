import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { type IsoInstant, isInstant, type Language } from "@/core/format";
import { isRecord, sound } from "@/core/guards";
import { usePages } from "@/shell/kits/list/paged";
import { useWatched } from "@/shell/kits/watched";

interface NewsTitle {
  title_fr: string;
  title_ar: string;
}

/** A message of the vendor to all its residences. */
export interface NewsMessage extends NewsTitle {
  id: string;
  type: "GENERAL" | "INCIDENT" | "MAINTENANCE" | "POLICY" | "RELEASE_NOTE";
  severity: "INFO" | "WARNING" | "CRITICAL";
  body_fr: string;
  body_ar: string;
  published_at: IsoInstant;
  read_at: IsoInstant | null;
  requires_acknowledgement: boolean;
  acknowledged_at: IsoInstant | null;
  display: string;
  is_dismissible: boolean;
  dismissed_at: IsoInstant | null;
  expires_at: IsoInstant | null;
  /** The earlier message that this one puts right. */
  corrects: NewsTitle | null;
}

export interface NewsAttention {
  /** What the user must read and confirm before going on. */
  modal: NewsMessage | null;
  banners?: NewsMessage[];
}

export const useAttention = () =>
  useWatched(keys.news.attention(), () => api.get("/platform-announcements/attention/"), soundAttention);

/** They stand on home and over every screen: one without its day would take those down. */
export const soundAttention = sound(({ modal, banners }: NewsAttention) =>
  [modal ?? [], banners ?? []]
    .flat()
    .every((message) => isRecord(message) && isInstant(message.published_at)),
);

export const NEWS_VIEWS = ["all", "unread"] as const;
export type NewsView = (typeof NEWS_VIEWS)[number];

export const useNews = (view: NewsView) =>
  usePages(keys.news.list(view), (page) =>
    api.get("/platform-announcements/", {
      query: { ...page, is_read: view === "unread" ? "false" : undefined },
    }),
  );

export const useNewsMessage = (id: string) =>
  useQuery({
    queryKey: keys.news.one(id),
    queryFn: () => api.get("/platform-announcements/{announcement_id}/", { path: { announcement_id: id } }),
    enabled: !!id,
  });

export type NewsAct = "acknowledge" | "dismiss";

const PATHS = {
  read: "/platform-announcements/{announcement_id}/read/",
  acknowledge: "/platform-announcements/{announcement_id}/acknowledge/",
  dismiss: "/platform-announcements/{announcement_id}/dismiss/",
} as const;

export const writeNews = (id: string, act: NewsAct | "read") =>
  api.post(PATHS[act], { path: { announcement_id: id } });

const inLanguage = (french: string, arabic: string, language: Language) =>
  (language === "ar" ? arabic || french : french || arabic) || "";

export const newsTitle = ({ title_fr, title_ar }: NewsTitle, language: Language) =>
  inLanguage(title_fr, title_ar, language);

/** In the reader's language; what was not translated in the other one. */
export const newsText = (message: NewsMessage, language: Language) => ({
  title: newsTitle(message, language),
  body: inLanguage(message.body_fr, message.body_ar, language),
});

/** What the reader may still do with a message. */
export const newsActions = (message: NewsMessage): Record<NewsAct, boolean> => ({
  acknowledge: message.requires_acknowledgement && !message.acknowledged_at,
  dismiss: message.display === "BANNER" && message.is_dismissible && !message.dismissed_at,
});
