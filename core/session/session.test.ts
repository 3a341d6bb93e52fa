/*
 * Runs the session code against a mocked secure storage and a small server that keeps track of
 * which tokens are good. Tokens begin with the letter of their residence and a read answers with
 * that letter, which shows whose session a request ran in. Tests fix the order of events by
 * holding requests or answers, then look at the store, the memory, the storage and the list of
 * paths called. Server and storage are shared, so they are emptied before each test.
 */
import { QueryObserver } from "@tanstack/react-query";
import { api } from "../api";
import { keys } from "../api/keys";
import type { TransportAnswer, TransportRequest } from "../api/transport";
import { secure } from "../device/secure";
import {
  memory,
  queryClient,
  signOut,
  startSession,
  switchResidence,
  takeSignInStep,
  usePause,
  useSession,
} from ".";
import { vault as keptToken } from "./renew";
import { onReset } from "./resets";

jest.mock("../device/secure", () => {
  // The map is made in here because jest lifts this call above the imports. It keeps the order in
  // which keys were first set, which one test uses to see which write came first.
  const entries = new Map<string, string>();
  return {
    secure: {
      read: jest.fn(async (key: string) => entries.get(key) ?? null),
      write: jest.fn(async (key: string, value: string) => void entries.set(key, value)),
      remove: jest.fn(async (key: string) => void entries.delete(key)),
      entries,
    },
  };
});
jest.mock("../api/transport", () => ({
  ...jest.requireActual("../api/transport"),
  xhrTransport: (request: TransportRequest) => mockServer(request),
}));

const { entries: vault } = secure as typeof secure & { entries: Map<string, string> };

/** A server whose tokens say their residence and count on: each refresh token is good once. */
const server = {
  /** What is still accepted. */
  tokens: new Set<string>(),
  calls: [] as string[],
  made: 0,
  answers: new Map<string, TransportAnswer>(),
  switchAnswer: {},
  /** Holds the answers to a path until the test lets them go. */
  held: new Map<string, Promise<unknown>>(),
  /** How many answers to a switch get lost on the way, once their work is done. */
  lostSwitches: 0,
  /** A switch needs a good token, and ends the session of it. */
  endsAtSwitch: false,
  pair(residence: string) {
    this.made += 1;
    const pair = {
      access_token: `${residence}:access:${this.made}`,
      refresh_token: `${residence}:refresh:${this.made}`,
    };
    this.tokens.add(pair.access_token).add(pair.refresh_token);
    return pair;
  },
  expireAccess() {
    for (const token of this.tokens) if (token.includes(":access:")) this.tokens.delete(token);
  },
};

async function mockServer({ url, body, headers }: TransportRequest): Promise<TransportAnswer> {
  const path = url.slice(url.indexOf("/v1") + 3);
  const bearer = headers.Authorization?.slice(7) ?? "";
  server.calls.push(path);
  // Held here, a request is counted but not yet judged: its token is checked as things stand when
  // it is let go.
  await server.held.get(`to ${path}`);
  const answer = (status: number, value: object = {}) => ({
    status,
    body: JSON.stringify(value),
    header: () => null,
  });
  const reply = () => {
    if (path === "/auth/mobile/refresh/") {
      const { refresh_token } = JSON.parse(String(body));
      // `delete` is true just once for a token, so a spent one gets a 401. The first letter
      // carries over: "A:refresh:1" buys another pair for A.
      return server.tokens.delete(refresh_token) ? answer(200, server.pair(refresh_token[0])) : answer(401);
    }
    if (path === "/me/residences/switch/") {
      if (JSON.parse(String(body)).syndic_id === "closed") return answer(403);
      if (server.endsAtSwitch && !server.tokens.delete(bearer)) return answer(401);
      return answer(200, server.switchAnswer);
    }
    if (path === "/auth/mobile/sign-out/") return answer(server.tokens.has(bearer) ? 200 : 400);
    return server.tokens.has(bearer) ? answer(200, { residence: bearer[0] }) : answer(401);
  };
  // As the real one, it gives the first answer again to a key that it knows.
  const key = headers["Idempotency-Key"];
  // The key is looked up before anything is checked, so a repeated switch gets its answer even
  // though the token it came with has been ended.
  const first = (key && server.answers.get(key)) || reply();
  // A 401 is not kept: after a renewal the switch is sent again under the same key and must be
  // judged anew.
  if (key && first.status === 200) server.answers.set(key, first);
  // Held here, the work is done and only the answer is still on its way; a promise that rejects
  // loses it.
  await server.held.get(path);
  if (path === "/me/residences/switch/" && server.lostSwitches > 0) {
    server.lostSwitches -= 1;
    throw new Error("the line broke");
  }
  return first;
}

const refreshes = () => server.calls.filter((path) => path === "/auth/mobile/refresh/").length;
const readResidence = () => api.get("/units/").then((answer: object) => Reflect.get(answer, "residence"));
const signIn = (residence = "A") => takeSignInStep({ step: "DONE", ...server.pair(residence) });
const session = () => useSession.getState();

/** What is left of the app after its script has started again. */
function restart() {
  memory.clear();
  // Goes past the store's own `set`, which would call `passwordDue.keep(false)`. Storage stays as
  // it was, for the next start to find.
  useSession.setState(useSession.getInitialState());
}

async function until(isSo: () => boolean) {
  for (let turns = 0; turns < 1000 && !isSo(); turns += 1) await new Promise(setImmediate);
  expect(isSo()).toBe(true);
}

function later() {
  let go: () => void = () => undefined;
  const promise = new Promise<void>((resolve) => {
    go = resolve;
  });
  return { promise, go };
}

beforeEach(() => {
  vault.clear();
  server.tokens.clear();
  server.held.clear();
  server.answers.clear();
  server.calls = [];
  server.lostSwitches = 0;
  server.endsAtSwitch = false;
  restart();
});

test("a first launch asks the server nothing and leads to the sign-in", async () => {
  await startSession();
  expect(session().status).toBe("signedOut");
  expect(server.calls).toEqual([]);
});

test("a launch whose answer is lost keeps the session; pressing retry twice renews it once", async () => {
  await signIn();
  restart();
  // The server has spent the token and made a new pair by the time this answer is lost. The next
  // start gets in because it sends the same key and is given that first answer; under a new key
  // the old token would get a 401 and end the session.
  server.held.set("/auth/mobile/refresh/", Promise.reject(new Error("no network")));
  await startSession();
  expect(session().status).toBe("unreachable");

  server.held.clear();
  server.calls = [];
  await Promise.all([startSession(), startSession()]);
  expect(session().status).toBe("signedIn");
  expect(refreshes()).toBe(1);
  await expect(readResidence()).resolves.toBe("A");
});

test("a token that was read ahead is used once, and never after another was stored", async () => {
  await signIn("A");
  restart();
  keptToken.readAhead();
  jest.mocked(secure.read).mockClear();
  await startSession();
  expect(secure.read).not.toHaveBeenCalledWith(expect.stringMatching(/refresh$/));
  server.expireAccess();
  await expect(readResidence()).resolves.toBe("A");

  // Holds A's token, which is still good. If storing B's did not drop it, the start below would
  // open A.
  keptToken.readAhead();
  await signIn("B");
  restart();
  await startSession();
  await expect(readResidence()).resolves.toBe("B");
});

test("a start reads whether a password is due while the server is asked", async () => {
  await signIn();
  restart();
  jest.mocked(secure.read).mockClear();
  const line = later();
  // The start can't finish while this answer is held, so the read of the password note seen below
  // doesn't wait for it.
  server.held.set("/auth/mobile/refresh/", line.promise);
  const start = startSession();
  await until(() => refreshes() > 0);
  expect(secure.read).toHaveBeenCalledWith("nelvo.must-choose-password");
  line.go();
  await start;
  expect(session().status).toBe("signedIn");
});

test("a restart at any moment of the sign-in still asks for the new password, until it is chosen", async () => {
  await takeSignInStep({ step: "DONE", ...server.pair("A"), must_choose_password: true });
  // What comes first is there by the time that there is a session to take up again.
  expect([...vault.keys()]).toEqual(["nelvo.must-choose-password", expect.stringMatching(/refresh$/)]);

  restart();
  await startSession();
  expect(session()).toMatchObject({ status: "signedIn", mustChoosePassword: true });

  session().set({ mustChoosePassword: false });
  restart();
  await startSession();
  expect(session()).toMatchObject({ status: "signedIn", mustChoosePassword: false });
});

test("a residence whose token the phone can't store is still the one that requests run in", async () => {
  await signIn("A");
  jest.mocked(secure.write).mockRejectedValueOnce(new Error("full"));
  server.switchAnswer = { step: "DONE", ...server.pair("B") };
  await switchResidence("b");
  expect(session()).toMatchObject({ status: "signedIn", saveFailed: true });
  // A's token is gone too. Left in storage, it would open the old residence at the next launch.
  expect([...vault.values()]).toEqual([]);

  // The renewal now needs the refresh token that storage refused; the vault has kept it in memory
  // and gives it out before it looks in storage.
  server.expireAccess();
  await expect(readResidence()).resolves.toBe("B");
});

test("a screen that stays open through a switch never shows the old residence again", async () => {
  await signIn("A");
  const screen = new QueryObserver(queryClient, { queryKey: keys.units.of(), queryFn: readResidence });
  const shown: unknown[] = [];
  const close = screen.subscribe(({ data }) => shown.push(data));
  await until(() => shown.at(-1) === "A");
  // No screen watches this entry, so no new read would replace it: the switch itself has to remove
  // it.
  queryClient.setQueryData(keys.owners.of(), "A");

  server.switchAnswer = { step: "DONE", ...server.pair("B") };
  await switchResidence("b");
  expect(screen.getCurrentResult().data).not.toBe("A");
  expect(queryClient.getQueryData(keys.owners.of())).toBeUndefined();
  await until(() => shown.at(-1) === "B");
  close();
});

test("a renewal that comes back after the sign-out opens nothing", async () => {
  await signIn("A");
  server.expireAccess();
  const line = later();
  server.held.set("/auth/mobile/refresh/", line.promise);
  const read = readResidence().catch((error) => error);
  await until(() => refreshes() > 0);
  await signOut();
  // The answer brings a good new pair for A. The renewer finds the session number changed and
  // gives back null before it writes, so the pair reaches neither the memory nor the storage.
  line.go();
  await expect(read).resolves.toMatchObject({ status: 401 });
  expect(memory.getAccessToken()).toBeNull();
  expect([...vault.values()]).toEqual([]);
  expect(session()).toMatchObject({ status: "signedOut", expiredNotice: false });
});

test("a renewal that comes back after a switch leaves the new residence alone", async () => {
  await signIn("A");
  server.expireAccess();
  const line = later();
  server.held.set("/auth/mobile/refresh/", line.promise);
  const read = readResidence().catch((error) => error);
  await until(() => refreshes() > 0);
  server.switchAnswer = { step: "DONE", ...server.pair("B") };
  await switchResidence("b");
  // Here the vault holds B's token already. Had the late renewal gone on, it would have put A's
  // new token over it, and a refusal would have cleared it.
  line.go();
  await expect(read).resolves.toMatchObject({ status: 401 });
  await expect(readResidence()).resolves.toBe("B");
  expect([...vault.values()]).toEqual([expect.stringMatching(/^B:/)]);
});

test("a switch that is answered after the sign-out opens nothing", async () => {
  await signIn("A");
  const line = later();
  server.switchAnswer = { step: "DONE", ...server.pair("B") };
  server.held.set("/me/residences/switch/", line.promise);
  const change = switchResidence("b");
  await signOut();
  // The answer carries good tokens for B, but the session number has moved on, so
  // `switchResidence` returns without opening it and `change` resolves.
  line.go();
  await change;
  expect(session().status).toBe("signedOut");
  expect(memory.getAccessToken()).toBeNull();
  expect([...vault.values()]).toEqual([]);
});

describe("while another residence is asked for", () => {
  const SWITCH = "/me/residences/switch/";
  const pressB = () => {
    server.switchAnswer = { step: "DONE", ...server.pair("B") };
    // The switch ends the access token it came with. Emptying the calls makes the list start at
    // the press.
    server.endsAtSwitch = true;
    server.calls = [];
    return switchResidence("b");
  };

  test("other calls wait, and are dropped once it opens; one that came too late ends nothing", async () => {
    await signIn("A");
    const [line, slowRead] = [later(), later()];
    // This read has left before the press but reaches the server after the switch has ended A's
    // token, hence its 401.
    server.held.set("to /owners/", slowRead.promise);
    server.held.set(SWITCH, line.promise);
    const read = api.get("/owners/").catch(({ status }) => status);
    await until(() => server.calls.includes("/owners/"));
    const change = pressB();
    const heard = jest.fn();
    // Both outcomes go to `heard`, because a dropped call neither resolves nor rejects.
    void api.get("/units/").then(heard, heard);
    void api.post("/notifications/read-all/").then(heard, heard);
    expect(usePause.getState().pause).not.toBeNull();
    slowRead.go();
    // Gives the late 401 time to arrive while the switch is still open; it must neither start a
    // renewal nor end the session.
    await new Promise(setImmediate);
    line.go();
    await change;
    await expect(read).resolves.toBe(401);
    await expect(readResidence()).resolves.toBe("B");
    // `/owners/` left before the list was emptied and the two waiting calls never went out: this
    // `/units/` is the read made in B.
    expect(server.calls).toEqual([SWITCH, "/units/"]);
    expect(heard).not.toHaveBeenCalled();
    expect(usePause.getState().pause).toBeNull();
    expect(session()).toMatchObject({ status: "signedIn", expiredNotice: false });
  });

  test("a token that has run out is renewed on the way", async () => {
    await signIn("A");
    server.expireAccess();
    await pressB();
    expect(server.calls).toEqual([SWITCH, "/auth/mobile/refresh/", SWITCH]);
    await expect(readResidence()).resolves.toBe("B");
  });

  test("a lost answer is asked for again before anything else goes out", async () => {
    await signIn("A");
    // By then the server has ended A's token, so just the same key can still bring B's tokens.
    server.lostSwitches = 1;
    await pressB();
    expect(server.calls).toEqual([SWITCH, SWITCH]);
    await expect(readResidence()).resolves.toBe("B");
  });

  test("an answer lost twice is told, the waiting calls go on, and the next press asks for it", async () => {
    await signIn("A");
    server.lostSwitches = 2;
    const change = pressB();
    // The client renews nothing for this path, so the 401 of the ended session comes straight back
    // and no refresh shows in the list.
    const read = api.get("/auth/sessions/").catch(({ status }) => status);
    await expect(change).rejects.toMatchObject({ status: 0 });
    await expect(read).resolves.toBe(401);
    // The residence's key is still remembered, so this press fetches the answer lost before; no
    // new switch is done.
    await switchResidence("b");
    expect(server.calls).toEqual([SWITCH, SWITCH, "/auth/sessions/", SWITCH]);
    await expect(readResidence()).resolves.toBe("B");
  });

  test("an answer without a token is a lost one, and leaves the old residence open", async () => {
    await signIn("A");
    server.switchAnswer = { step: "DONE" };
    await expect(switchResidence("b")).rejects.toMatchObject({ code: "UNEXPECTED" });
    expect(session()).toMatchObject({ status: "signedIn", pending: null });
    await expect(readResidence()).resolves.toBe("A");
  });

  test("a refusal changes nothing, and what waited is done", async () => {
    await signIn("A");
    // Nothing is awaited before the read, so that it is asked for during the pause and goes out
    // once the refusal ends that.
    const change = switchResidence("closed");
    const read = readResidence();
    await expect(change).rejects.toMatchObject({ status: 403 });
    await expect(read).resolves.toBe("A");
  });
});

test("signing out does not wait for the server, which is told all the same", async () => {
  await signIn();
  const reset = jest.fn();
  onReset(reset);
  queryClient.setQueryData(keys.units.of(), ["A1"]);
  // Never settles: if `signOut` waited for the answer, the test would run out of time.
  server.held.set("/auth/mobile/sign-out/", new Promise(() => undefined));
  await signOut();
  expect(server.calls).toContain("/auth/mobile/sign-out/");
  expect(session().status).toBe("signedOut");
  expect([...vault.values()]).toEqual([]);
  expect(queryClient.getQueryData(keys.units.of())).toBeUndefined();
  expect(reset).toHaveBeenCalled();
});

test("storage that can't be read for a moment is a lost connection, not the end of the session", async () => {
  await signIn();
  server.expireAccess();
  // The renewal can't read its token. Taken for an empty vault, this would give null and end the
  // session; the vault throws instead, and the next read renews as usual.
  jest.mocked(secure.read).mockRejectedValueOnce(new Error("busy"));
  await expect(readResidence()).rejects.toMatchObject({ status: 0, code: "NETWORK_ERROR" });
  expect(session().status).toBe("signedIn");
  await expect(readResidence()).resolves.toBe("A");
});

test("a session that the server no longer knows ends with a notice", async () => {
  await signIn();
  queryClient.setQueryData(keys.units.of(), ["A1"]);
  server.tokens.clear();
  await expect(readResidence()).rejects.toMatchObject({ status: 401 });
  await until(() => session().status === "signedOut");
  expect(session()).toMatchObject({ expiredNotice: true, pending: null });
  expect([...vault.values()]).toEqual([]);
  expect(queryClient.getQueryData(keys.units.of())).toBeUndefined();
});

test("a switch that needs a second step closes the old residence and holds the challenge", async () => {
  await signIn();
  server.switchAnswer = { step: "SECOND_STEP", challenge_token: "c" };
  await switchResidence("b");
  expect(session()).toMatchObject({ status: "signedOut", pending: "SECOND_STEP" });
  expect(memory.getChallenge()).toBe("c");
  expect(memory.getAccessToken()).toBeNull();
  await signIn("B");
  expect(session()).toMatchObject({ status: "signedIn", pending: null });
  expect(memory.getChallenge()).toBeNull();
});

test("a step without residences leaves those that were offered", async () => {
  const residences = [{ syndic_id: "1", name: "Atlas", city: "", active_units: 3, can_enter: true }];
  await takeSignInStep({ step: "CHOOSE_RESIDENCE", challenge_token: "1", residences });
  // No list comes with this step, so the first one is kept while the challenge is replaced.
  await takeSignInStep({ step: "CHOOSE_RESIDENCE", challenge_token: "2" });
  expect(session()).toMatchObject({ status: "starting", pending: "CHOOSE_RESIDENCE", residences });
  expect(memory.getChallenge()).toBe("2");
});
