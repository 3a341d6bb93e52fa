/*
 * Drives the transport with fake timers and a scripted connection in place of XMLHttpRequest. A
 * test starts a request, fires the handlers that the transport has put on the latest connection or
 * moves the clock, and then looks at how the promise ended. The last test goes through the API
 * client instead, to see which header reaches the connection.
 */
import { api } from ".";
import { type TransportRequest, xhrTransport } from "./transport";

/** A connection that does nothing until the test says what happens on it. */
class Connection {
  /**
   * Set by the constructor, which the transport calls before it returns its promise. A test can
   * therefore use it right after the call.
   */
  static last: Connection;
  static sent = 0;
  upload: { onprogress?: (event: object) => void } = {};
  onprogress?: (event: object) => void;
  onload = () => undefined;
  onerror = () => undefined;
  status = 200;
  responseText = "{}";
  open = jest.fn();
  abort = jest.fn();
  setRequestHeader = jest.fn();
  getResponseHeader = () => null;
  constructor() {
    Connection.last = this;
  }
  send() {
    Connection.sent += 1;
  }
}

const request: TransportRequest = {
  method: "GET",
  url: "https://api.example/",
  headers: {},
  timeout: 30_000,
  credentials: false,
  answer: "text",
};

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(globalThis, { XMLHttpRequest: Connection });
  Connection.sent = 0;
});
afterEach(() => jest.useRealTimers());

test("a server that took the call but never answers is given up in time", async () => {
  // The catch is attached before the clock moves, so the rejection has a handler by the time it
  // happens and arrives as a plain value.
  const failure = xhrTransport(request).catch((error) => error);
  jest.advanceTimersByTime(29_999);
  expect(Connection.last.abort).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  await expect(failure).resolves.toMatchObject({ kind: "stopped" });
  expect(Connection.last.abort).toHaveBeenCalled();
});

test("a file takes as long as it must, and is given up once nothing more of it comes", async () => {
  const onArrival = jest.fn();
  const failure = xhrTransport({ ...request, answer: "blob", onArrival }).catch((error) => error);
  for (const loaded of [5, 10, 15]) {
    // Each wait ends one millisecond before the limit. Together they last 89,997 ms, far beyond
    // the 30,000 allowed, and the request lives on because each piece starts the timer again.
    jest.advanceTimersByTime(29_999);
    // The first piece comes without a total, which must be reported as a null length and not as 0.
    Connection.last.onprogress?.({ lengthComputable: loaded > 5, loaded, total: loaded > 5 ? 20 : 0 });
  }
  expect(onArrival.mock.calls).toEqual([
    [{ bytes: 5, length: null }],
    [{ bytes: 10, length: 20 }],
    [{ bytes: 15, length: 20 }],
  ]);
  jest.advanceTimersByTime(29_999);
  expect(Connection.last.abort).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  await expect(failure).resolves.toMatchObject({ kind: "stopped" });
});

test("a call that its caller gave up is stopped, or not even sent", async () => {
  const caller = new AbortController();
  const failure = xhrTransport({ ...request, signal: caller.signal }).catch((error) => error);
  caller.abort();
  await expect(failure).resolves.toMatchObject({ kind: "stopped" });
  // The signal is aborted before this call, so the transport rejects without sending. The count
  // below stays at the 1 of the first call.
  await expect(xhrTransport({ ...request, signal: caller.signal })).rejects.toMatchObject({
    kind: "stopped",
  });
  expect(Connection.sent).toBe(1);
});

test("a lost connection is no time-out, and an answer ends the waiting", async () => {
  const lost = xhrTransport(request).catch((error) => error);
  Connection.last.onerror();
  await expect(lost).resolves.toMatchObject({ kind: "network" });
  const answered = xhrTransport(request);
  Connection.last.onload();
  await expect(answered).resolves.toMatchObject({ status: 200, body: "{}" });
  // Neither the failed nor the answered request may leave its timer behind: it would fire later
  // and abort a connection that is done.
  expect(jest.getTimerCount()).toBe(0);
});

test("an upload tells how much has gone, 0 while nobody knows the total", () => {
  const fractions: number[] = [];
  // Nothing answers this request, so its promise stays open and isn't awaited.
  void xhrTransport({ ...request, onUploadProgress: (fraction) => fractions.push(fraction) });
  // 5 of 20 gives 0.25; the event after it has no total to divide by and gives 0.
  Connection.last.upload.onprogress?.({ lengthComputable: true, loaded: 5, total: 20 });
  Connection.last.upload.onprogress?.({ lengthComputable: false, loaded: 5, total: 0 });
  expect(fractions).toEqual([0.25, 0]);
});

test("the phone is told to keep no answer on its disk", async () => {
  const read = api.get("/me/");
  // Lets pending microtasks run, as the connection need not exist yet when the client's call
  // returns.
  await Promise.resolve();
  expect(Connection.last.setRequestHeader).toHaveBeenCalledWith("Cache-Control", "no-store");
  Connection.last.onload();
  await read;
});
