import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useRef } from "react";
import { useLanguage, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { RecordScreen } from "@/shell/kits/record";
import { refreshNews } from "@/shell/refresh";
import { type NewsMessage, newsTitle, useNewsMessage, writeNews } from "../data/news";
import { NewsBody } from "../parts/NewsBody";

/** One message of the vendor. Opening it marks it read. */
export function NewsMessageScreen() {
  const news = useT("syndics.news.inbox")("title");
  const notFound = useT("mobile.news")("notFound");
  const language = useLanguage();
  const read = useNewsMessage(useParams("id").id);
  useMarkedRead(read.data);
  return (
    <RecordScreen
      read={read}
      title={read.data ? newsTitle(read.data, language) : news}
      notFound={notFound}
      testID="news-message"
    >
      {(message) => <NewsBody message={message} testID="news-body" />}
    </RecordScreen>
  );
}

/** Once for as long as the message is open, also when it is read again meanwhile. */
function useMarkedRead(message: NewsMessage | undefined): void {
  const cache = useQueryClient();
  const marked = useRef(false);
  const unread = message && !message.read_at ? message.id : undefined;
  useEffect(() => {
    if (!unread || marked.current) return;
    marked.current = true;
    // It stays unread when this fails, and is marked the next time it is opened.
    void writeNews(unread, "read").then(
      () => refreshNews(cache),
      () => undefined,
    );
  }, [unread, cache]);
}
