/*
 * Runs the app's real routes in a test renderer against the demo server, without a network.
 * Requests of the app go through the replaced transport to mockResidence, which has answer produce
 * the reply in the same process. A test starts the app, usually signs in through the API rather
 * than the form, moves with the router and checks the path reached. The session and the loaded
 * modules outlive a single test, so the order of the tests matters to some of them. Timers are
 * fake: after a step that loads or moves something, settle lets the app catch up.
 */
import storage from "@react-native-async-storage/async-storage";
import { type Href, router } from "expo-router";
import { act, fireEvent, renderRouter, screen } from "expo-router/testing-library";
import { api } from "@/core/api";
import type { TransportRequest } from "@/core/api/transport";
import { memory, signOut, switchResidence, takeSignInStep, useSession } from "@/core/session";
import { type AccountKind, addAccount } from "./accounts/accounts";
import { builtScreens, withRecords } from "./screens";
import { answer } from "./server/answer";
import { loadCalls } from "./server/calls";
import { Body } from "./server/input";

/** The first time, the code of every screen is prepared while the tests run. */
jest.setTimeout(600_000);

// Tells the app at once, and only once, that it is online.
jest.mock("@/core/device/network", () => ({ watchNetwork: (tell: (online: boolean) => void) => tell(true) }));
jest.mock("@/core/device/biometrics", () => ({ biometricKind: async () => "fingerprint" }));
// Jest lifts these calls above the imports. The real module is spread first, so only xhrTransport
// is replaced and its other exports keep working.
jest.mock("@/core/api/transport", () => ({
  ...jest.requireActual("@/core/api/transport"),
  // Jest lets a lifted factory use an outside name only if it begins with mock. The arrow function
  // also puts off the lookup until a request is made.
  xhrTransport: (request: TransportRequest) => mockResidence(request),
}));

/**
 * Only the fields that the demo server needs, so that read can build a request by hand.
 */
type Sent = Pick<TransportRequest, "method" | "url" | "headers" | "body">;

async function mockResidence({ method, url, headers, body }: Sent) {
  const { pathname, searchParams } = new URL(url);
  // Headers finds a name in any case, so Authorization and authorization are the same to the
  // server.
  const sent = new Headers({ ...headers });
  const bodyText = typeof body === "string" ? body : "";
  const { reply } = answer({
    method,
    path: pathname.slice(pathname.indexOf("/v1") + 3),
    query: searchParams,
    header: (name) => sent.get(name) ?? undefined,
    body: new Body(bodyText ? JSON.parse(bodyText) : undefined),
    bodyText,
    hostName: "localhost",
  });
  // The reply travels as text, as from a real transport. A reply without a body becomes null,
  // which JSON.parse still accepts.
  return { status: reply.status, body: JSON.stringify(reply.body ?? null), header: () => null };
}

/** Reads from the residence as the app does, for the account that is signed in. */
async function read(path: string): Promise<unknown> {
  // The token is taken anew for each read, so it follows a change of account; someone must be
  // signed in.
  const headers = { authorization: `Bearer ${memory.getAccessToken()}` };
  const reply = await mockResidence({ method: "GET", url: `http://localhost/v1${path}`, headers });
  return JSON.parse(reply.body);
}

/** The screens whose code has run, without the layouts around them. */
const evaluated = () =>
  Object.keys(require.cache).flatMap((file) =>
    /_layout/.test(file) ? [] : (file.split("/routes/")[1] ?? []),
  );

/** The scrollers of open sheets that leave each downward drag to their sheet, which would close. */
const closingScrollers = () =>
  screen.root
    ?.queryAll(({ props }) => props.stackPresentation === "formSheet")
    .flatMap((sheet) => sheet.queryAll(({ type }) => type === "RCTScrollView"))
    .filter(({ props }) => !props.horizontal && !props.refreshControl && !props.nestedScrollEnabled);

/**
 * Moves the fake clock by 50 ms and lets promises run between timers. Inside act, React has
 * applied the resulting updates before the test looks at the screen.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(50));

/** Starts the app as it stands on a phone, in French. */
async function start() {
  // The labels that tests look for, such as Fermer, depend on this language, so it is stored
  // before the app is rendered.
  await storage.setItem("nelvo.preferences", JSON.stringify({ language: "fr", biometricOffered: true }));
  const app = await renderRouter("routes");
  await settle();
  return app;
}

/**
 * Creates the account and signs in without filling the form. An account that has to choose a
 * residence, such as deux, is left at that step.
 */
async function signIn(kind: AccountKind = "syndic") {
  const { email, password } = addAccount(kind, `${kind}@phone.test`);
  const body = { email, password, client_kind: "MOBILE" as const };
  await act(async () => takeSignInStep(await api.post("/auth/sign-in/", { body, needs: "step" })));
  await settle();
}

beforeAll(loadCalls);

// Evaluated code stays listed, as the second list shows by still naming the sign-in screen. This
// test therefore comes before those that open other screens.
test("the start evaluates the screen that it shows and no other", async () => {
  await start();
  expect(screen).toHavePathname("/sign-in");
  expect(evaluated()).toEqual(["index.tsx", "(auth)/sign-in.tsx"]);
  await signIn();
  expect(screen).toHavePathname("/home");
  expect(evaluated()).toEqual(["index.tsx", "(auth)/sign-in.tsx", "(tabs)/home/index.tsx"]);
  await act(signOut);
  await settle();
  expect(screen).toHavePathname("/sign-in");
});

test("every screen opens on the phone, and the way back leads home", async () => {
  // The spy still lets messages through to the console; it only records them for the check at the
  // end.
  const complaints = jest.spyOn(console, "error");
  const app = await start();
  await signIn();
  const elsewhere = new Set<string>();
  const closedByScrolling: string[] = [];
  // Inside the loop, screen is an entry of the list and hides the imported screen, which the
  // checks after the loop use again.
  for (const screen of builtScreens().filter(({ beforeSignIn }) => !beforeSignIn)) {
    const address = await withRecords(screen.address, read);
    await act(() => router.push(address as Href));
    await settle();
    // Must be read while the sheet is still open, before the way back removes it.
    if (closingScrollers()?.length) closedByScrolling.push(address);
    // The router tells a path as it reads: an invoice's number holds slashes.
    if (app.getPathname() !== decodeURIComponent(address.split("?")[0] ?? "")) elsewhere.add(address);
    // Home was there already.
    else if (address !== "/home") await act(() => router.back());
    // Brings the next round back to home even if this screen left by itself or never matched its
    // address.
    await act(() => router.navigate("/home"));
  }
  // With nothing to offer or to read, they leave by themselves.
  expect([...elsewhere]).toEqual(["/biometric-offer", "/must-read"]);
  expect(closedByScrolling).toEqual([]);
  expect(screen).toHavePathname("/home");
  expect(complaints).not.toHaveBeenCalled();
});

test("no swipe closes the sheets that show a password once: the phone has them as screens to close", async () => {
  const app = await start();
  await signIn();
  for (const sheet of ["/staff-password", "/owner-access"]) {
    await act(() => router.push(`${sheet}?id=none&owner=none` as Href));
    await settle();
    // The path leaves out the query, so it equals the bare address of the sheet.
    expect(app.getPathname()).toBe(sheet);
    await fireEvent.press(screen.getByRole("button", { name: "Fermer" }));
    expect(app.getPathname()).toBe("/home");
  }
});

test("another residence begins at home, with nothing left of the last one", async () => {
  const app = await start();
  await signIn("deux");
  const [first, second] = useSession.getState().residences;
  // This account belongs to more than one residence, so signing in ends with a challenge; its
  // token and the first residence complete it.
  const body = { challenge_token: memory.getChallenge() ?? "", syndic_id: first?.syndic_id ?? "" };
  await act(async () => takeSignInStep(await api.post("/auth/choose-residence/", { body, needs: "step" })));
  await settle();
  // Leaves a record of the first residence and the switch itself in the navigation history, so
  // that there is something to clear.
  await act(() => router.push("/units/unit/unit-3"));
  await act(() => router.push("/residence-switch"));
  await settle();
  await act(() => switchResidence(second?.syndic_id ?? ""));
  await settle();
  expect(screen).toHavePathname("/home");
  // The path alone would not show screens kept beneath home or in another tab, so the whole router
  // state is searched.
  expect(JSON.stringify(app.getRouterState())).not.toMatch(/unit-3|"name":"residence-switch"/);
});

test("back leads to the tab where the user was; a press on the open tab leads to its first screen", async () => {
  await start();
  await signIn();
  const open = (address: Href) => act(() => router.push(address));
  await open("/more/owners");
  // Units is now the open tab, while more keeps its own history with the owners. Back from
  // my-account must lead to units, not to those owners.
  await act(() => router.navigate("/units"));
  await open("/more/my-account");
  await act(() => router.back());
  expect(screen).toHavePathname("/units");

  await open("/more/my-account");
  const selectedScreenKey = "more";
  const press = { nativeEvent: { selectedScreenKey, provenance: 1, actionOrigin: "user" } };
  // Stands in for a press on the native tab bar by sending its event directly. As my-account is
  // open in the more tab, the press selects the tab that is already open.
  await fireEvent(screen.getByTestId("back"), "tabSelected", press);
  await settle();
  expect(screen).toHavePathname("/more");
});

test("an address still opens a tab that the bar leaves out", async () => {
  await start();
  await signIn("simple");
  await act(() => router.push("/units/unit/unit-3"));
  await settle();
  expect(screen).toHavePathname("/units/unit/unit-3");
  await act(() => router.back());
  await settle();
  expect(screen).toHavePathname("/home");
});

test("the way in leads through all its steps on the phone", async () => {
  const complaints = jest.spyOn(console, "error");
  // An earlier test may have left someone signed in, and the first step expects the sign-in
  // screen.
  await act(signOut);
  await start();
  const { email, password } = addAccount("arrivee", "arrivee@phone.test");
  // Fields are found by label and buttons by name. An empty fill means that the step is only a
  // press; the code is typed with a space, as people write it.
  const steps = [
    { path: "/sign-in", fill: { "Adresse e-mail": email, "Mot de passe": password }, press: "Se connecter" },
    { path: "/choose-residence", fill: {}, press: /Bab El Bahr/ },
    { path: "/second-step", fill: { "Code à six chiffres": "123 456" }, press: "Continuer" },
    {
      path: "/choose-password",
      fill: {
        "Nouveau mot de passe": "menthe-fraîche",
        "Confirmer le nouveau mot de passe": "menthe-fraîche",
      },
      press: "Enregistrer",
    },
  ];
  for (const { path, fill, press } of steps) {
    // Checked before the fields are filled, so a step that didn't lead on fails here with the path
    // where it stopped.
    expect(screen).toHavePathname(path);
    for (const [label, text] of Object.entries(fill))
      await fireEvent.changeText(screen.getByLabelText(label), text);
    await fireEvent.press(screen.getByRole("button", { name: press }));
    await settle();
  }
  expect(screen).toHavePathname("/home");
  expect(complaints).not.toHaveBeenCalled();
});
