import type { ArchiveRow } from "@/features/documents/data/archive";
import { on } from "../server/calls";
import { found, paged } from "../server/lists";
import { maySee } from "../server/sight";
import { documentsOf } from "../world/documents";

on("GET", "/documents/", "documents.see", (call) => {
  const { world, query } = call;
  const [unit, category] = [query.text("unit"), query.text("category")];
  const seen = documentsOf(world)
    .filter((document) => !document.unit || maySee(call, document.unit))
    .filter((document) => !unit || document.unit?.id === unit);
  const asked = found(query, seen, {
    search: ({ title, unit: its }) => `${title} ${its?.reference ?? ""}`,
    orders: { date: ({ date }) => date },
  });
  const rows = asked.filter((document) => !category || document.category === category);
  return {
    ...paged(
      query,
      rows,
      ({ id, title, category: kind, date, unit: its, shown, file }): ArchiveRow => ({
        id,
        source: "ARCHIVE",
        record: null,
        file: { id: file.id, original_name: file.name, content_type: file.type },
        title,
        category: kind,
        unit: its && { reference: its.reference },
        building: null,
        date,
        visible_to_owners: shown,
      }),
    ),
    summary: {
      by_category: Object.fromEntries(
        Object.entries(Object.groupBy(asked, (one) => one.category)).map(([kind, list]) => [
          kind,
          list?.length ?? 0,
        ]),
      ),
    },
  };
});
