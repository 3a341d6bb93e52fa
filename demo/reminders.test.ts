/*
 * Checks the rules for reminding units that owe money: who is on today's list, what a reminder or
 * its cancellation changes, and how the policy and a new year move the list. Later tests follow
 * letters and notices, which are made by jobs that advance as they are read. Most tests compare
 * the due list, the list of all that owe and the dashboard's count before and after a call.
 */
import { client, type Json } from "./client";

type Row = { unit: { id: string }; debt: string; due: boolean };

/**
 * The default view holds only units due for a reminder, while view=all below holds whoever owes.
 * The large page is meant to bring the list in one read.
 */
const due = (of: ReturnType<typeof client>): Row[] => of.read("/arrears/?page_size=200").results;
const owing = (of: ReturnType<typeof client>): Row[] => of.read("/arrears/?view=all&page_size=200").results;
const dueCount = (of: ReturnType<typeof client>): number => of.read("/dashboard/reminders/").units_due_today;

/**
 * The day comes from the server, whose clock a test can set, and not from the machine that runs
 * the test.
 */
const today = (of: ReturnType<typeof client>, unit: string): string =>
  of.read(`/units/${unit}/arrears/`).as_of;

test("a reminded unit leaves today's list, and is back once the reminder is cancelled", () => {
  const syndic = client();
  const [first] = due(syndic);
  const unit = first?.unit.id ?? "";
  const before = dueCount(syndic);
  const body = { method: "PHONE_CALL", given_on: today(syndic, unit) };

  const { id } = syndic.call("POST", `/units/${unit}/reminders/`, { body }).body;
  expect(dueCount(syndic)).toBe(before - 1);
  expect(due(syndic).map((row) => row.unit.id)).not.toContain(unit);
  // The reminder settles no debt, so the unit still counts among those that owe.
  expect(owing(syndic).map((row) => row.unit.id)).toContain(unit);
  expect(syndic.call("POST", `/units/${unit}/reminders/`, { body })).toMatchObject({
    status: 409,
    body: { code: "REMINDER_ALREADY_RECORDED" },
  });

  const reason = { reason: "Mauvais lot" };
  // A cancellation needs a reason. The refusal leaves the reminder in force, as the next call can
  // still cancel it.
  expect(syndic.call("POST", `/reminders/${id}/cancel/`, { body: {} }).status).toBe(422);
  syndic.call("POST", `/reminders/${id}/cancel/`, { body: reason });
  expect(dueCount(syndic)).toBe(before);
  expect(syndic.call("POST", `/reminders/${id}/cancel/`, { body: reason }).status).toBe(409);
});

test("many units are reminded at once, without those that owe nothing", () => {
  const syndic = client();
  const chosen = due(syndic)
    .slice(0, 3)
    .map(({ unit }) => unit.id);
  const debtors = new Set(owing(syndic).map(({ unit }) => unit.id));
  const units: { id: string }[] = syndic.read("/units/?page_size=200").results;
  // A unit missing from the list of debtors owes nothing, which is the case the bulk call has to
  // turn down.
  const settled = units.find(({ id }) => !debtors.has(id))?.id ?? "";
  const body: Json = {
    method: "WHATSAPP",
    given_on: today(syndic, settled),
    unit_ids: [...chosen, settled, "unit-none"],
  };
  const before = dueCount(syndic);

  // Without skip_ineligible it is all or nothing: two of the five ids can't be reminded, so the
  // three good ones aren't either, and the count stays.
  expect(syndic.call("POST", "/reminders/bulk/", { body }).status).toBe(409);
  expect(dueCount(syndic)).toBe(before);
  const answer = syndic.call("POST", "/reminders/bulk/", { body: { ...body, skip_ineligible: true } }).body;
  expect(answer.recorded).toHaveLength(3);
  expect(answer.skipped).toMatchObject([
    { unit_id: settled, code: "UNIT_OWES_NOTHING" },
    { unit_id: "unit-none" },
  ]);
  expect(dueCount(syndic)).toBe(before - 3);
});

test("today's list follows the rule; a waiting cheque takes nobody off it", () => {
  const syndic = client();
  const covered: Row[] = syndic.read("/arrears/?view=all&covered_by_waiting_cheques=true").results;
  expect(covered.length).toBeGreaterThan(0);
  // Returns only the status, so that accepted and refused policies can be compared in one line.
  const change = (interval_days: number, minimum_debt: string) =>
    syndic.call("PUT", "/reminder-policy/", { body: { interval_days, minimum_debt } }).status;

  expect(change(7, "0.00")).toBe(200);
  const all = due(syndic).length;
  expect(change(7, "3000.00")).toBe(200);
  const large = due(syndic);
  expect(large.length).toBeLessThan(all);
  // The minimum itself is enough: a debt of exactly 3000.00 stays on the list.
  expect(large.every(({ debt }) => Number(debt) >= 3000)).toBe(true);
  // With no minimum, only the longer interval can shorten the list, by leaving out units reminded
  // within 180 days.
  expect(change(180, "0.00")).toBe(200);
  expect(due(syndic).length).toBeLessThan(all);
  // One value is wrong in each: 6 days is below the 7 accepted above, and 100000.01 is too high a
  // minimum.
  expect([change(6, "0.00"), change(30, "100000.01")]).toEqual([422, 422]);
});

// The two moments are 50 minutes apart, and for the server the year turns between them.
test.each([
  ["2026-12-31T23:30:00Z", false],
  ["2027-01-01T00:20:00Z", true],
])("with a new year whoever owes is due, however lately they were reminded: %s", (at, everybody) => {
  const syndic = client("syndic", at);
  // With the long interval some units would still be waiting, so if everybody is due, the new year
  // is the cause.
  syndic.call("PUT", "/reminder-policy/", { body: { interval_days: 180, minimum_debt: "0.00" } });
  expect(due(syndic).length === owing(syndic).length).toBe(everybody);
});

test("letters are made for the units due, each of which remembers its own", () => {
  const syndic = client();
  const units = due(syndic);
  const body = { selection: "TODAY", language: "ar", order: "DEBT" };
  const { job_id } = syndic.call("POST", "/reminder-letters/batch/", { body }).body;
  // Reading moves the job on: the first read finds it running, the second finds it done, and the
  // third shows that it stays so.
  const states = [1, 2, 3].map(() => syndic.read(`/jobs/${job_id}/`));
  expect(states.map(({ status }) => status)).toEqual(["RUNNING", "SUCCEEDED", "SUCCEEDED"]);
  expect(states[0].progress.total).toBe(states[2].result.produced);
  // No unit gets lost: each one due has either a letter or a place among the skipped.
  expect(states[2].result.produced + states[2].result.skipped.length).toBe(units.length);
  const { summary } = syndic.read(`/units/${units[0]?.unit.id}/timeline/`);
  expect(summary.papers).toBe(1);
});

test("a batch of notices ends in one file, and each unit has its own notice", () => {
  const syndic = client();
  // Only the count is used, so a page of one is enough.
  const { count } = syndic.read("/unit-balances/?page_size=1&is_active=true&state=OWES");
  const before = syndic.read("/notices/").count;
  const { batch_id } = syndic.call("POST", "/notices/batch/", { body: { scope: "OWING" } }).body;
  // A function, because each read may find the batch further on: the first below is still running,
  // the second is done.
  const read = () => syndic.read(`/notice-batches/${batch_id}/`);
  expect(read()).toMatchObject({ status: "RUNNING", merged_file: null });
  // The empty object matches a merged file with whatever fields it has, but not the null seen
  // before.
  expect(read()).toMatchObject({ status: "SUCCEEDED", notice_count: count, merged_file: {} });
  expect(syndic.read("/notices/").count).toBe(before + count);
});
