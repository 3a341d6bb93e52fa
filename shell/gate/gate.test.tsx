/*
 * Renders the real Gate over the real session, query and preference stores, and checks what covers
 * the screens and when the language follows the account. The transport answers with whatever
 * `mockMe` returns, and one text field takes the place of the router's screens. A test sets the
 * session's status, opens the app, then changes the account's answer and has it read again. The
 * stores outlive a test: beforeEach empties the queries and the chosen language, and `open` sets
 * the status.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import { AppState, type AppStateStatus } from "react-native";
import { keys } from "@/core/api/keys";
import { applyDirection, usePreferences } from "@/core/boot";
import type { Language } from "@/core/format";
import { loadMessages } from "@/core/messages";
import { queryClient, type SessionStatus, useSession } from "@/core/session";
import { showMenu, TextField } from "@/ui";
import { useChangedForm } from "../frames";
import { Gate } from "./Gate";

/**
 * Jest hoists the mock factories above this line and lets them name an outer variable only if it
 * begins with `mock`.
 */
const mockMe = jest.fn<{ status: number; body: object }, []>();
jest.mock("@/core/api/transport", () => ({
  ...jest.requireActual("@/core/api/transport"),
  xhrTransport: async () => {
    const { status, body } = mockMe();
    return { status, body: JSON.stringify(body), header: () => null };
  },
}));
jest.mock("@/core/device/network", () => ({ watchNetwork: (tell: (online: boolean) => void) => tell(true) }));
jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default,
);
// `true` means that a restart is under way: useLanguageOfMe then stops before it sets the locale
// or the state of App.
jest.mock("@/core/boot", () => ({
  ...jest.requireActual("@/core/boot"),
  applyDirection: jest.fn(async () => true),
}));

/**
 * useMaintenance goes by this code, not by the status.
 */
const maintenance = { status: 503, body: { code: "MAINTENANCE_MODE" } };
const me = (language: Language) => ({
  status: 200,
  body: {
    permissions: [],
    active_support_sessions: [],
    display_name: "Sara",
    language,
    syndic: { display_name: "Les Orangers" },
  },
});

/**
 * The text is in this component's own state, so it outlasts a cover only if the component stays
 * mounted. Any text at all makes the form an unsaved one.
 */
function MockScreens() {
  const [text, setText] = useState("");
  useChangedForm(text !== "");
  return <TextField label="Montant" value={text} onChangeText={setText} />;
}
jest.mock("./RootStack", () => ({ RootStack: () => <MockScreens /> }));

function App({ outdated }: { outdated: boolean }) {
  const [language, setLanguage] = useState<Language>("fr");
  return (
    <QueryClientProvider client={queryClient}>
      <Gate outdated={outdated} language={language} setLanguage={setLanguage} />
    </QueryClientProvider>
  );
}

/**
 * The async form lets promises run between the timers, so a read and the renders after it get
 * done.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(2000));

async function open(status: SessionStatus, { outdated = false } = {}) {
  useSession.setState({ status });
  await render(<App outdated={outdated} />);
  await settle();
}

async function readMeAgain() {
  // `void` keeps act from waiting for the read, which settle then carries to its end.
  await act(() => void queryClient.invalidateQueries({ queryKey: keys.me.of() }));
  await settle();
}

const type = (text: string) => fireEvent.changeText(screen.getByLabelText("Montant"), text);

beforeAll(async () => {
  await Promise.all([loadMessages("fr"), loadMessages("ar")]);
});
beforeEach(() => {
  jest.useFakeTimers();
  queryClient.clear();
  // This forgets calls but keeps implementations: applyDirection goes on answering true, and
  // mockMe would go on refusing after a maintenance test if it weren't set again below.
  jest.clearAllMocks();
  usePreferences.setState({ language: null });
  mockMe.mockReturnValue(me("fr"));
});

test("an outdated app says so first, whatever else is wrong", async () => {
  await open("unreachable", { outdated: true });
  expect(screen.getByText(/n’est plus prise en charge/)).toBeOnTheScreen();
  expect(screen.queryByText("Réessayer")).toBeNull();
});

test("a start without the server offers to try again", async () => {
  await open("unreachable");
  expect(screen.getByText(/n’arrive pas à joindre le serveur/)).toBeOnTheScreen();
  await fireEvent.press(screen.getByText("Réessayer"));
  await settle();
  // useClosure shows this cover for "unreachable" alone, so the new status is what lifts it.
  expect(useSession.getState().status).toBe("signedOut");
  expect(screen.queryByText("Réessayer")).toBeNull();
});

test("maintenance covers the screens until it is over, and what was typed is still there", async () => {
  await open("signedIn");
  await type("1 200");

  mockMe.mockReturnValue(maintenance);
  await readMeAgain();
  expect(screen.getByText("Nelvo est en maintenance")).toBeOnTheScreen();
  // The field is out of sight but still mounted, or "1 200" would be gone at the end.
  expect(screen.queryByLabelText("Montant")).toBeNull();

  mockMe.mockReturnValue(me("fr"));
  await fireEvent.press(screen.getByText("Réessayer"));
  await settle();
  expect(screen.queryByText("Nelvo est en maintenance")).toBeNull();
  expect(screen.getByLabelText("Montant").props.value).toBe("1 200");
});

test("no menu stands over the cover, and it is there again on return", async () => {
  await open("signedIn");
  const option = { label: "Supprimer le lot A12", run: jest.fn() };
  await act(() => showMenu("", [option, option, option], "Annuler"));
  // The calls were cleared before this test, so these are the listeners added since then. Each is
  // told the place, whatever event it was added for.
  const move = (place: AppStateStatus) =>
    act(() => jest.mocked(AppState.addEventListener).mock.calls.forEach(([, tell]) => void tell(place)));
  await move("background");
  expect(screen.getByTestId("cover")).toBeOnTheScreen();
  expect(screen.queryAllByText(option.label)).toEqual([]);
  await move("active");
  expect(screen.queryByTestId("cover")).toBeNull();
  expect(screen.queryAllByText(option.label)).toHaveLength(3);
});

test("a retry during maintenance shows nothing of the app before its answer", async () => {
  mockMe.mockReturnValue(maintenance);
  await open("signedIn");
  await fireEvent.press(screen.getByText("Réessayer"));
  // The press has dropped the error and the new answer isn't there: useMaintenance counts that as
  // waiting and leaves `closed` as it was.
  expect(screen.getByText("Nelvo est en maintenance")).toBeOnTheScreen();
  await settle();
  expect(screen.getByText("Nelvo est en maintenance")).toBeOnTheScreen();
  // Without a signed-in user there is neither a refusal nor a wait, so the cover goes although the
  // server still refuses.
  await act(() => useSession.setState({ status: "signedOut" }));
  expect(screen.queryByText("Nelvo est en maintenance")).toBeNull();
});

test("the restart for the user's language waits until nothing typed would be lost", async () => {
  await open("signedIn");
  await type("1 200");
  mockMe.mockReturnValue(me("ar"));
  await readMeAgain();
  // "ar" is wanted and "fr" is shown, but the field holds "1 200": the effect returns before
  // `change`, so neither the preference nor the direction is touched.
  expect(applyDirection).not.toHaveBeenCalled();
  expect(usePreferences.getState().language).toBeNull();

  // An empty field turns `typing` to false, which is a dependency of the effect: it runs again and
  // gets through this time.
  await type("");
  await settle();
  expect(applyDirection).toHaveBeenCalledWith("ar");
  expect(usePreferences.getState().language).toBe("ar");
});
