/*
 * Drives the client against a fake transport and a fake session, and checks what is sent, what the
 * caller receives and what becomes of the session. The helper records a request before its server
 * answers, so the list of sent requests counts attempts, retries included. Promises that a test
 * settles by hand hold an answer or a renewal back while the session changes, which puts the
 * change in the middle of a call. The session's number is what the client compares before and
 * after a wait to know whether it is still the same session.
 */
import type { Language } from "../format";
import { ApiError, fieldError, isUnanswered, nextPage, UNEXPECTED } from ".";
import { createClient } from "./client";
import { type TransportAnswer, TransportFailure, type TransportRequest } from "./transport";

/**
 * Strings and blobs pass as they are, so a test can answer with broken JSON, a page or bytes;
 * anything else is turned into JSON.
 */
const answer = (
  status: number,
  body: unknown = {},
  headers: Record<string, string> = {},
): TransportAnswer => ({
  status,
  body: typeof body === "string" || body instanceof Blob ? body : JSON.stringify(body),
  // Names are matched exactly here, and the client asks in lower case, so a test must write its
  // headers in lower case.
  header: (name) => headers[name] ?? null,
});

const PAYMENT = {
  unit_id: "u1",
  amount: "100.00",
  received_on: "2026-03-05",
  method: "CASH",
  receipt_language: "fr",
} as const;

type Server = (request: TransportRequest) => TransportAnswer | Promise<TransportAnswer>;

/** A client whose server takes the bearer tokens "new" only, unless told otherwise. */
function setUp(
  server: Server = (request) => answer(request.headers.Authorization === "Bearer new" ? 200 : 401),
) {
  const sent: TransportRequest[] = [];
  // The fake renewal returns a token without storing it. The code under test has to store it, or
  // the second attempt would go out with "old" again.
  let token: string | null = "old";
  let number = 1;
  const session = {
    getAccessToken: () => token,
    setAccessToken: (next: string | null) => {
      token = next;
    },
    number: () => number,
    renew: jest.fn(async (): Promise<string | null> => "new"),
    end: jest.fn(() => {
      // As with a switch of residence, the number rises, so calls still waiting see that their
      // session is over.
      number += 1;
      token = null;
    }),
  };
  // The origin ends in a slash on purpose: the client takes it off before adding the name and
  // version.
  const client = createClient("syndics", {
    origin: "https://api.example/",
    transport: async (request) => {
      sent.push(request);
      return server(request);
    },
    headers: () => ({ "User-Agent": "Nelvo" }),
    getLocale: (): Language => "ar",
    session,
  });
  /** Another residence is opened. */
  const switchTo = (next: string) => {
    number += 1;
    token = next;
  };
  return { client, sent, session, switchTo };
}

/** An answer that comes when the test says so. */
function later<Value>() {
  let resolve: (value: Value) => void = () => undefined;
  // The executor runs at once, so the real resolver is in place before the pair is returned.
  const promise = new Promise<Value>((settle) => {
    resolve = settle;
  });
  return { promise, resolve };
}

/**
 * A call that succeeds must fail the test. Both handlers go to one "then", so the error thrown for
 * a success is not caught by the second and taken for the expected failure.
 */
const failureOf = (call: Promise<unknown>): Promise<ApiError> =>
  call.then(
    () => Promise.reject(new Error("It did not fail")),
    (error) => error,
  );

test("a call carries its path, query, body and headers", async () => {
  const { client, sent } = setUp(() => answer(200, { id: "7" }));
  await client.post("/units/{unit_id}/owners/", {
    path: { unit_id: "a b/c" },
    query: { status: ["ISSUED", "PAID"], page: 2, overdue: null },
    body: { owner_id: "1", is_main_contact: true },
  });
  // A second call, a read, to show that the idempotency key belongs to writes.
  await client.get("/units/");
  expect(sent[0]).toMatchObject({
    method: "POST",
    url: "https://api.example/syndics/v1/units/a%20b%2Fc/owners/?status=ISSUED&status=PAID&page=2",
    body: '{"owner_id":"1","is_main_contact":true}',
    credentials: false,
    headers: {
      "User-Agent": "Nelvo",
      "Accept-Language": "ar",
      "X-Request-Id": expect.stringMatching(/^[0-9a-f-]{36}$/),
      Authorization: "Bearer old",
      "Idempotency-Key": expect.stringMatching(/^[0-9a-f-]{36}$/),
    },
  });
  expect(sent[1]?.headers).not.toHaveProperty("Idempotency-Key");
});

// Decoding touches the two file name keys alone, so the title keeps its "%20". In the last row
// "%ab" looks encoded but is no valid UTF-8, so decoding throws and the name stays as it came.
test.each([
  ["Photo%202025-03-05%2009.07.03.jpg", "Photo 2025-03-05 09.07.03.jpg"],
  ["%D9%88%D8%B5%D9%84%2050%25.pdf", "وصل 50%.pdf"],
  ["Remise 50%ab.pdf", "Remise 50%ab.pdf"],
])("the file that a phone sent as %s is called %s", async (file_name, name) => {
  const { client } = setUp(() => answer(200, { title: "a%20b", file: { file_name } }));
  await expect(client.get("/units/")).resolves.toEqual({ title: "a%20b", file: { file_name: name } });
});

test.each([
  undefined as unknown as string,
  ".",
  "..",
  "../expenses/expense-169",
  "unit-1/../../expenses",
  "unit-1/.",
  "..\\expenses",
  "%2e%2E",
  "unit-1%2F.%2e%2fexpenses",
  "..%5Cexpenses",
])("a hole filled with %j stops the call before it is sent", async (unit_id) => {
  const { client, sent } = setUp();
  // The path is filled before the block that turns errors into ApiError, so the plain TypeError
  // reaches the caller.
  await expect(client.get("/units/{unit_id}/", { path: { unit_id } })).rejects.toThrow(
    new TypeError("Missing path value: unit_id"),
  );
  expect(sent).toEqual([]);
});

test("uploads get the time that a slow line needs", async () => {
  const { client, sent } = setUp(() => answer(201));
  await client.post("/files/", { body: new FormData() });
  await client.post("/unit-imports/", { body: { file_id: "file-1" } });
  // The form data decides, not the path: the import sends JSON and gets the ordinary 30 seconds.
  expect(sent.map(({ timeout }) => timeout)).toEqual([600_000, 30_000]);
});

describe("an expired access token", () => {
  test("is renewed once for fifty calls, each sent again as it was", async () => {
    const { client, sent, session } = setUp();
    await Promise.all(
      Array.from({ length: 50 }, (_, index) =>
        client.post("/unit-imports/", { body: { file_id: `file-${index}` }, idempotencyKey: `key-${index}` }),
      ),
    );
    expect(session.renew).toHaveBeenCalledTimes(1);
    // Fifty attempts with "old" are refused, then fifty go out with "new".
    expect(sent).toHaveLength(100);
    const isFirst = ({ headers }: TransportRequest) => headers.Authorization === "Bearer old";
    // The token is the one difference allowed. The idempotency key and request id must be the
    // same, so that a write sent twice can be known as one.
    const again = sent.filter(isFirst).map((request) => ({
      ...request,
      headers: { ...request.headers, Authorization: "Bearer new" },
    }));
    expect(sent.filter((request) => !isFirst(request))).toEqual(again);
  });

  test("is not renewed again for a call that comes back after the renewal", async () => {
    const slow = later<void>();
    const { client, session } = setUp(async ({ url, headers }) => {
      if (headers.Authorization === "Bearer new") return answer(200, { ok: true });
      if (url.endsWith("/owners/")) await slow.promise;
      return answer(401);
    });
    // Started first, so it leaves with "old" and its 401 is held back until the other call has
    // renewed. The client then finds a token other than the one it sent, and tries again without
    // renewing.
    const late = client.get("/owners/");
    await client.get("/units/");
    slow.resolve();
    await expect(late).resolves.toEqual({ ok: true });
    expect(session.renew).toHaveBeenCalledTimes(1);
  });

  test("ends the session once when the renewal is refused, and every call fails with its own refusal", async () => {
    const { client, session } = setUp(() => answer(401, { code: "EXPIRED" }));
    session.renew.mockResolvedValue(null);
    // The two calls share one renewal. Whichever resumes first ends the session; the other sees
    // the number changed and throws its own 401 without ending it again.
    const failures = await Promise.all([client.get("/units/"), client.get("/owners/")].map(failureOf));
    expect(failures.map(({ status, code }) => [status, code])).toEqual([
      [401, "EXPIRED"],
      [401, "EXPIRED"],
    ]);
    expect(session.end).toHaveBeenCalledTimes(1);
  });

  test("leaves the session alone when the renewal finds no server", async () => {
    const { client, session } = setUp();
    // A rejected renewal says nothing about the token, unlike one that gives null, so the user
    // stays signed in.
    session.renew.mockRejectedValue(new ApiError({ status: 0, code: "NETWORK_ERROR" }));
    expect(await failureOf(client.get("/units/"))).toMatchObject({ status: 0, code: "NETWORK_ERROR" });
    expect(session.end).not.toHaveBeenCalled();
  });

  test("never makes a write of one residence run in the next", async () => {
    const renewal = later<string | null>();
    const { client, sent, session, switchTo } = setUp();
    session.renew.mockReturnValue(renewal.promise);
    const payment = client.post("/payments/", { body: PAYMENT });
    // Lets the pending promise steps run, so the payment has had its 401 and is waiting for the
    // renewal when the residence changes.
    await new Promise(setImmediate);
    switchTo("other residence");
    renewal.resolve("new");
    expect(await failureOf(payment)).toMatchObject({ status: 401 });
    // No second attempt: with the new residence's token, the payment would be recorded there.
    expect(sent).toHaveLength(1);
    // The late "new" belongs to the session that was left and must not replace this token.
    expect(session.getAccessToken()).toBe("other residence");
    expect(session.end).not.toHaveBeenCalled();
  });

  test("is no matter to an answer that comes after another residence was opened: it reaches nobody", async () => {
    const slow = later<TransportAnswer>();
    const { client, switchTo } = setUp(() => slow.promise);
    const heard = jest.fn();
    // The promise is never settled, so awaiting it would hang the test. Both handlers are the same
    // mock, to catch a success as well as a failure.
    void client.get("/units/").then(heard, heard);
    await new Promise(setImmediate);
    switchTo("other residence");
    slow.resolve(answer(200, { ok: true }));
    await new Promise(setImmediate);
    expect(heard).not.toHaveBeenCalled();
  });

  test("does not concern the sign-in calls, nor anybody who is not signed in", async () => {
    const { client, sent, session } = setUp(() => answer(401));
    // A 401 here means wrong credentials, not an old token, so the client throws it at once
    // although a token is held.
    await failureOf(
      client.post("/auth/sign-in/", { body: { email: "a@b.ma", password: "x", client_kind: "MOBILE" } }),
    );
    // Without a token there is nothing to renew, so an ordinary call's 401 is thrown as well.
    session.setAccessToken(null);
    await failureOf(client.get("/units/"));
    expect(session.renew).not.toHaveBeenCalled();
    expect(sent.map(({ credentials }) => credentials)).toEqual([true, false]);
  });
});

describe("a refusal", () => {
  test("keeps what the server says, field by field", async () => {
    // A field is kept if its list holds a message with words in it. Amount loses its null and
    // keeps two; note, method, odd and gone have none left and drop out. Members that the client
    // doesn't know, such as matches, go into extra.
    const body = {
      code: "INVALID",
      message: "Vérifiez les champs.",
      request_id: "r-1",
      errors: {
        amount: [null, { message: "Trop grand." }, { message: "Trop rond." }],
        note: [null],
        method: [{ message: null }],
        odd: "text",
        gone: null,
      },
      matches: [1],
    };
    const { client } = setUp(() => answer(422, body, { "retry-after": "2.5" }));
    const error = await failureOf(client.post("/payments/", { body: PAYMENT }));
    expect(error).toMatchObject({
      status: 422,
      code: "INVALID",
      message: "Vérifiez les champs.",
      requestId: "r-1",
      extra: { matches: [1] },
      retryAfterSeconds: 2.5,
    });
    expect(error.errors).toEqual({ amount: [{ message: "Trop grand." }, { message: "Trop rond." }] });
    expect(fieldError(error, "amount")).toBe("Trop grand.");
    expect(fieldError(error, "paid_on")).toBeUndefined();
  });

  test.each([
    ["an HTML page", 500],
    ["the page of a café's network, told as a success", 200],
  ])("of %s is unexpected, with the request's own reference", async (_name, status) => {
    // The wait is read as a number of seconds, so a date gives null.
    const { client, sent } = setUp(() => answer(status, "<html>", { "retry-after": "Wed, 21 Oct 2026" }));
    const error = await failureOf(client.get("/units/"));
    expect(error).toMatchObject({ status, code: "UNEXPECTED", message: "", retryAfterSeconds: null });
    // The page carries no reference of its own, so the error falls back on the id that was sent.
    expect(error.requestId).toBe(sent[0]?.headers["X-Request-Id"]);
  });

  // An error that the transport did not class counts as a network failure, and its message is
  // kept.
  test.each([
    ["TIMEOUT", new TransportFailure("stopped", "too slow")],
    ["NETWORK_ERROR", new TransportFailure("network", "no route")],
    ["NETWORK_ERROR", new Error("odd")],
  ])("without an answer has no status, but the code %s", async (code, failure) => {
    const { client } = setUp(() => Promise.reject(failure));
    expect(await failureOf(client.get("/units/"))).toMatchObject({
      status: 0,
      code,
      message: failure.message,
    });
  });

  test("of a download is read from its bytes", async () => {
    // A download asks for a blob whatever the status, so the refusal's JSON has to be read out of
    // it.
    const refused = new Blob([JSON.stringify({ code: "GONE", message: "Ce fichier n’existe plus." })]);
    const { client } = setUp(() => answer(410, refused));
    expect(await failureOf(client.download("/units/export/"))).toMatchObject({
      code: "GONE",
      message: "Ce fichier n’existe plus.",
    });
  });
});

// The name ends at a quote or a semicolon, so the size after it is left out, quoted or not.
test.each([
  ['attachment; filename="Lots 2025.xlsx"; size=3', "Lots 2025.xlsx"],
  ["attachment; FileName=lots.pdf; size=3", "lots.pdf"],
  ["inline", null],
  [undefined, null],
])("the file of a download headed %s is named %s", async (header, fileName) => {
  const { client } = setUp(() =>
    answer(200, new Blob(["x"]), header ? { "content-disposition": header } : {}),
  );
  expect(await client.download("/units/export/")).toMatchObject({ fileName });
});

// A write that names no needed member accepts an empty answer; the same emptiness fails a read.
test("an answer without content gives nothing", async () => {
  const { client } = setUp(() => answer(204, ""));
  await expect(client.delete("/units/{unit_id}/", { path: { unit_id: 1 } })).resolves.toBeUndefined();
});

test.each([
  ["nothing", ""],
  ["null", "null"],
  ["a list", "[]"],
  ["a number", "7"],
])("a read answered with %s has failed", async (_name, body) => {
  // These come with status 200 and three of them are valid JSON, but a read must give a record.
  const { client } = setUp(() => answer(200, body));
  expect(await failureOf(client.get("/me/"))).toMatchObject({ status: 200, code: UNEXPECTED });
});

test.each(["", "null", "{}"])(
  "a payment answered with %j may be recorded: its answer was lost",
  async (body) => {
    const { client } = setUp(() => answer(200, body));
    // Naming "id" makes it a condition: an empty body, null and a record without it all fail,
    // despite the 200.
    const error = await failureOf(client.post("/payments/", { body: PAYMENT, needs: "id" }));
    expect(isUnanswered(error)).toBe(true);
    // The same answers are good enough for a caller that reads nothing from them; a rejection here
    // would fail the test.
    await client.post("/payments/", { body: PAYMENT });
  },
);

test("pages end with the last one", () => {
  // Page 1 of 2 leads to 2; page 2 of 2 gives undefined, which means there is no further page.
  expect([1, 2].map((page) => nextPage({ page, total_pages: 2 }))).toEqual([2, undefined]);
});
