/*
 * Checks what an archive and a report contain and how long they can be fetched. The archive is
 * unzipped and its workbooks are compared with what the API answers for the same residence. Time
 * is moved by adding to the offset of the signed-in account's clock, so nothing has to wait.
 */
import { accountOf } from "./accounts/accounts";
import { client, type Json } from "./client";
import { readSheet } from "./papers/workbook";
import { unzip } from "./papers/zip";

test("the archive holds every book with its headings and states, and the documents; after a week it is gone", () => {
  const { call, download, read } = client();
  const [gone] = read("/expenses/?ordering=-paid_on").results;
  // Cancelled before the archive is ordered, so that the book has a row with a state to show. The
  // reason serves to find that row again.
  call("POST", `/expenses/${gone.id}/cancel/`, { body: { reason: "Payée par l’assurance" } });
  call("POST", "/data-exports/");
  const archive = () => read("/data-exports/").results[0];
  // This reading is made for its effect alone: the test expects READY from the one after it.
  archive();
  expect(archive()).toMatchObject({ status: "READY", expires_at: expect.any(String) });

  const files = unzip(download(`/data-exports/${archive().id}/download/`));
  const book = (name: string) =>
    readSheet(files.get(`${name}.xlsx`) ?? Buffer.of())?.map(({ cells }) => cells) ?? [];
  const [head, ...expenses] = book("depenses");
  const cancelled = expenses.find((row) => row.includes("Payée par l’assurance")) ?? [];
  // Cells are found by heading, not by position. An unknown heading gives index -1 and so
  // undefined, which fails the comparison.
  const column = (name: string) => cancelled[head?.indexOf(name) ?? -1];
  expect(["Catégorie", "Payé à", "État"].map(column)).toEqual([
    gone.category.name,
    (gone.payee ?? gone.worker).name,
    "Annulé",
  ]);

  const counts = {
    lots: "/units/",
    coproprietaires: "/owners/",
    depenses: "/expenses/",
    paiements: "/payments/",
  };
  for (const [name, path] of Object.entries(counts)) {
    // Rows of payments with something in their fourth cell are left out, to match the count that
    // the API gives.
    const rows = book(name)
      .slice(1)
      .filter((row) => name !== "paiements" || !row[3]);
    expect([name, rows.length]).toEqual([name, read(path).count]);
  }
  expect(book("comptes").length).toBeGreaterThan(60);
  // The last cell of a row names a file in the archive, whose first four bytes are read. A name
  // without a file gives undefined and breaks the comparison below, as does a book without rows.
  const kept = book("documents")
    .slice(1)
    .map((row) =>
      files
        .get(row.at(-1) ?? "")
        ?.subarray(0, 4)
        .toString(),
    );
  expect(new Set(kept)).toEqual(new Set(["%PDF"]));

  // The account's own clock object is changed, not a copy. The fallback only satisfies the type:
  // moving it would change nothing.
  const clock = accountOf(read("/me/").email)?.clock ?? { offset: 0 };
  clock.offset += 8 * 86_400_000;
  expect(archive()).toMatchObject({ status: "EXPIRED", size_bytes: null });
});

test("a report can be fetched for a week", () => {
  const { call, read } = client();
  const body = { format: "PDF", language: "fr" };
  const { id } = call("POST", "/reports/owner-contacts/", { body }).body;
  const report = (): Json => read(`/reports/owner-contacts/${id}/`);
  report();
  const { file_id: file } = report();
  const clock = accountOf(read("/me/").email)?.clock ?? { offset: 0 };
  clock.offset += 6 * 86_400_000;
  expect(call("GET", `/files/${file}/download/`).status).toBe(200);
  // Added to the 6 days above, this makes 8, just past the week.
  clock.offset += 2 * 86_400_000;
  expect(call("GET", `/files/${file}/download/`).status).toBe(404);
  expect(report()).toMatchObject({ status: "EXPIRED", file_id: null });
});
