/*
 * Follows money and access through the API: payments, cheques, balances, receipts, repeated
 * requests, unknown fields, sessions and an employee's limits. The payment tests take a snapshot
 * with `marks`, act, and compare a new snapshot with what `moved` predicts from the first one.
 * `debtor` supplies the unit and the day that most of them work with. Each test makes its own
 * client, so the order of the tests doesn't matter, but the steps within a test build on each
 * other.
 */
import { AWKWARD_DAYS, type Client, cents, client, type Json } from "./client";

/** Every place where a payment of a unit leaves its mark, in centimes. */
function marks({ read }: Client, unitId: string) {
  // Debts are negated so that a payment pushes every figure the same way: 777.50 adds 77,750 to
  // the balance, and also to the arrears and the total owed.
  const unit = read(`/units/${unitId}/arrears/`);
  const payments = read("/dashboard/payments/");
  return {
    balance: cents(read(`/units/${unitId}/account/`).balance),
    arrears: -cents(unit.debt),
    allOwed: -cents(read("/dashboard/owed/").total_owed),
    receivedToday: cents(payments.received_today),
    pot: cents(read("/dashboard/pot/").left),
    till: cents(read("/undeposited-cash/").summary.total),
    waiting: cents(read("/waiting-cheques/").summary.total),
  };
}

/**
 * Works on a copy, and what `by` leaves out keeps its old amount. An exact comparison with the
 * result therefore also catches a book that moved without being named.
 */
function moved(before: ReturnType<typeof marks>, by: Partial<ReturnType<typeof marks>>) {
  const after = { ...before };
  for (const [name, amount] of Object.entries(by)) after[name as keyof typeof after] += amount;
  return after;
}

/**
 * The books that move once money counts, whatever the method. The till and the waiting cheques
 * depend on the method, so callers add those themselves.
 */
const counted = (amount: number) => ({
  balance: amount,
  arrears: amount,
  allOwed: amount,
  receivedToday: amount,
  pot: amount,
});

/**
 * Takes the unit with the largest debt, because the total owed sums debts and leaves credits out:
 * a payment beyond the debt would move it by less than the balance. The day comes from the
 * account, so it follows the clock of the client and not that of the test run.
 */
function debtor({ read }: Client) {
  const unitId: string = read("/arrears/?view=all&ordering=-debt").results[0].unit.id;
  return { unitId, day: read(`/units/${unitId}/account/`).as_of as string };
}

test.each(AWKWARD_DAYS)(
  "a payment moves every book that it concerns, and its cancellation moves them back: %s",
  (now) => {
    const syndic = client("syndic", now);
    const { unitId, day } = debtor(syndic);
    const before = marks(syndic, unitId);

    const body = { unit_id: unitId, amount: "777.50", received_on: day, method: "CASH" };
    const payment = syndic.call("POST", "/payments/", { body }).body;
    expect(marks(syndic, unitId)).toEqual(moved(before, { ...counted(77_750), till: 77_750 }));
    // Several payments can share a day, so the time of creation decides which one is the latest.
    expect(syndic.read("/payments/?ordering=-received_on,-created_at").results[0].id).toBe(payment.id);

    syndic.call("POST", `/payments/${payment.id}/cancel/`, { body: { reason: "Mauvais lot" } });
    expect(marks(syndic, unitId)).toEqual(before);
    expect(syndic.read(`/receipts/${payment.receipt.id}/`).is_cancelled).toBe(true);
  },
);

test("a post-dated cheque waits, counts once it is cashed, and costs its fee when it bounces", () => {
  const syndic = client();
  const { unitId, day } = debtor(syndic);
  const before = marks(syndic, unitId);

  // The cheque is dated 1 June of the following year, which is later than any day of receipt in
  // the current one.
  const body = {
    unit_id: unitId,
    amount: "907.50",
    received_on: day,
    method: "CHEQUE",
    reference: "4410022",
    cheque_date: `${Number(day.slice(0, 4)) + 1}-06-01`,
    receipt_timing: "WHEN_CASHED",
  };
  const cheque = syndic.call("POST", "/payments/", { body }).body;
  expect(cheque).toMatchObject({ status: "WAITING", receipt: null });
  // A waiting cheque shows up in one place. Balance, arrears and pot stay as they were, and no
  // receipt exists yet.
  expect(marks(syndic, unitId)).toEqual(moved(before, { waiting: 90_750 }));

  const cashed = syndic.call("POST", `/payments/${cheque.id}/mark-cashed/`, {
    body: { cashed_on: day },
  }).body;
  expect(cashed.receipt).not.toBeNull();
  // The comparison is with the very first snapshot, so the waiting total has to be back where it
  // began. The till isn't named either: a cashed cheque is not cash to deposit.
  expect(marks(syndic, unitId)).toEqual(moved(before, counted(90_750)));

  const bounced = { reason: "Sans provision", bank_fee: "150.00" };
  syndic.call("POST", `/payments/${cheque.id}/cancel/`, { body: bounced });
  // The 907.50 leaves every book again and the fee of 150.00 stays as a debt of the unit, hence
  // 15,000 less in the three figures of what is owed. Pot and receipts of the day return to their
  // start.
  expect(marks(syndic, unitId)).toEqual(
    moved(before, { balance: -15_000, arrears: -15_000, allOwed: -15_000 }),
  );
});

test("a cancelled payment is replaced once, and only once", () => {
  const syndic = client();
  const { unitId, day } = debtor(syndic);
  const body = { unit_id: unitId, amount: "610.00", received_on: day, method: "CASH" };
  const wrong = syndic.call("POST", "/payments/", { body }).body;
  const again = { ...body, amount: "601.00", replaces_id: wrong.id };

  // A payment that still stands can't be replaced. The same body is accepted below, once the wrong
  // one is cancelled.
  const refused = syndic.call("POST", "/payments/", { body: again });
  expect(refused).toMatchObject({ status: 422, body: { errors: { replaces_id: [{}] } } });
  syndic.call("POST", `/payments/${wrong.id}/cancel/`, { body: { reason: "Montant" } });
  const right = syndic.call("POST", "/payments/", { body: again }).body;
  expect(syndic.read(`/payments/${wrong.id}/`).replaced_by_id).toBe(right.id);
  // The amount differs from both earlier payments, so the refusal is about the second replacement
  // and not about a lookalike.
  expect(syndic.call("POST", "/payments/", { body: { ...again, amount: "602.00" } }).status).toBe(422);
});

test("the balance of every unit is the sum of its lines", () => {
  const syndic = client();
  // The page has to be large enough for all the units. The count of 60 at the end keeps the loop
  // from passing on an empty or shortened list.
  const { results } = syndic.read("/unit-balances/?page_size=200");
  for (const { unit, balance } of results) {
    const lines = syndic.read(`/units/${unit.id}/account/lines/?page_size=200&ordering=-date`).results;
    const total = lines.reduce((sum: number, line: { amount: string }) => sum + cents(line.amount), 0);
    // The reference stands on both sides so that a failure names the unit.
    expect([unit.reference, total]).toEqual([unit.reference, cents(balance)]);
    // Lines come newest first, so the first one carries the current balance. A unit without lines
    // has to stand at 0.00.
    expect(lines[0]?.balance_after ?? "0.00").toBe(balance);
  }
  expect(results).toHaveLength(60);
});

test("a receipt of today says what the account says", () => {
  const syndic = client();
  const { results } = syndic.read("/payments/?page_size=20&ordering=-received_on,-created_at");
  const today = results.filter((payment: Json) => payment.received_on === results[0].received_on);
  for (const { id, receipt } of today) {
    const { unit } = syndic.read(`/payments/${id}/`);
    const [last] = syndic.read(`/units/${unit.id}/account/lines/?ordering=-date`).results;
    // A receipt keeps the balance of its own moment. Where a later line follows it on the account,
    // the two may rightly differ, so that payment is passed over.
    if (last.receipt_number !== receipt.number) continue;
    expect(syndic.read(`/receipts/${receipt.id}/`).balance_after).toBe(last.balance_after);
  }
  expect(today.length).toBeGreaterThan(0);
});

test("a repeated request gets the first answer, a changed one is new work, a refused one is tried again", () => {
  const syndic = client();
  const { unitId, day } = debtor(syndic);
  const body = { unit_id: unitId, amount: "321.00", received_on: day, method: "CASH" };
  const send = (more: Json, key: string) =>
    syndic.call("POST", "/payments/", { body: { ...body, ...more }, key });

  const first = send({}, "a");
  // Same key and same body: the stored answer comes back, with the same payment id, and the
  // duplicate check doesn't step in.
  expect(send({}, "a")).toEqual(first);
  // A fresh key makes this new work, which then meets the duplicate check.
  expect(send({}, "b")).toMatchObject({ status: 409, body: { matches: [{ amount: "321.00" }] } });
  // Key "b" is reused with another body. It counts as new work, so a second payment is made.
  const confirmed = send({ confirm_duplicate: true }, "b");
  expect(confirmed.status).toBe(200);
  expect(confirmed.body.id).not.toBe(first.body.id);

  syndic.call("POST", `/payments/${first.body.id}/cancel/`, { body: { reason: "Doublon" } });
  syndic.call("POST", `/payments/${confirmed.body.id}/cancel/`, { body: { reason: "Doublon" } });
  // This exact request was refused under key "b" before. A refusal isn't kept as the answer, and
  // with both lookalikes cancelled the request now goes through.
  expect(send({}, "b").status).toBe(200);
});

test("what no call reads is refused: a misspelt field would be lost, a misspelt filter would leave out nothing", () => {
  const syndic = client();
  const unknown = { status: 400, body: { code: "UNKNOWN_FIELD" } };
  // Each refusal is also reported on the console; the spy keeps the test output quiet and records
  // the messages.
  const told = jest.spyOn(console, "error").mockImplementation();
  const body = { title: "Fuite", status: "OPEN", reported_on: syndic.read("/small-cash/").as_of };
  // The body is first accepted as it is, so the refusal that follows can only come from the added
  // field. The filters below are paired in the same way.
  expect(syndic.call("POST", "/repairs/", { body }).status).toBe(200);
  expect(syndic.call("POST", "/repairs/", { body: { ...body, urgent: true } })).toMatchObject(unknown);
  expect(syndic.call("GET", "/repairs/?is_urgent=true&page=1&include=summary").status).toBe(200);
  expect(syndic.call("GET", "/repairs/?urgent=true&page=1&include=summary")).toMatchObject(unknown);
  const abroad = { lives_abroad: null, abroad: true };
  expect(syndic.call("PATCH", "/owners/owner-3/", { body: abroad })).toMatchObject(unknown);
  expect(syndic.call("PATCH", "/contracts/contract-1/", { body: { months: 3 } })).toMatchObject(unknown);
  // Exactly four messages, each ending in the name that nothing reads. The two accepted requests
  // left none.
  expect(told.mock.calls).toEqual([
    [expect.stringMatching(/^POST \/repairs\/.* urgent$/)],
    [expect.stringMatching(/^GET \/repairs\/.* urgent$/)],
    [expect.stringMatching(/^PATCH \/owners\/.* abroad$/)],
    [expect.stringMatching(/^PATCH \/contracts\/.* months$/)],
  ]);
  told.mockRestore();
});

test("a spent refresh token works until the pair that replaced it was seen; then it ends the session", () => {
  const syndic = client();
  const renew = (refresh_token: string) =>
    syndic.call("POST", "/auth/mobile/refresh/", { body: { refresh_token } });
  const start = syndic.tokens.refresh_token;

  // The answer is dropped, as if it had been lost on its way. The next line can therefore still
  // spend the same token.
  renew(start);
  const received = syndic.enter(renew(start).body);
  // A call with the new pair shows that it arrived. From here on, the spent token counts as
  // reused.
  expect(syndic.call("GET", "/me/").status).toBe(200);
  expect(renew(start).status).toBe(401);
  // Reuse ends the whole session: the newer refresh token and the access token in use stop working
  // too.
  expect(renew(received.refresh_token).status).toBe(401);
  expect(syndic.call("GET", "/me/").status).toBe(401);
});

test("an employee gets no further than the rights and the buildings of the account", () => {
  const clerk = client("employe");
  expect(clerk.call("GET", "/unit-balances/").status).toBe(403);
  const units = clerk.read("/units/?page_size=200").results;
  expect(new Set(units.map((unit: { building: { name: string } }) => unit.building.name))).toEqual(
    new Set(["Immeuble A", "Immeuble B"]),
  );
  // A missing right answers 403 above, while a unit outside the account's buildings answers 404,
  // as if it didn't exist.
  expect(clerk.call("GET", "/units/unit-60/").status).toBe(404);
});
