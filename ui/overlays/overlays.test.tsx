/*
 * Runs the notice and menu hosts against their real stores, with the router mocked and, for places
 * on the screen, the native measuring too. Most tests follow one pattern: render a host, change
 * its store inside act, then look at what is drawn or which callbacks ran. The stores are
 * module-wide and outlive each render, so a test that leaves something open can reach the next
 * one.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { DeviceEventEmitter, View } from "react-native";
import { runResets } from "@/core/session/resets";
import { MenuHost } from "./MenuHost";
import { closeMenu, showMenu } from "./menuStore";
import { NoticeHost } from "./NoticeHost";
import { showNotice } from "./noticeStore";
import { useClearOfNotices } from "./useClearOfNotices";

/**
 * Jest lifts the mock below above the imports and lets its factory use outer variables only if
 * their names begin with "mock". Both are read at each hook call, so a test changes them and
 * renders again.
 */
let mockShown = true;
let mockPath = "/units/unit/1";
jest.mock("expo-router", () => ({ useIsFocused: () => mockShown, usePathname: () => mockPath }));

/**
 * The least that can register a foot: a view with the hook's ref and layout handler.
 */
const Foot = () => <View {...useClearOfNotices()} />;

describe("notices", () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test("a newer one takes the place of the first and stays its own four seconds", async () => {
    await render(<NoticeHost bottom={0} />);
    await act(() => showNotice("Premier"));
    await act(() => jest.advanceTimersByTime(3000));
    await act(() => showNotice("Second"));
    expect(screen.queryByText("Premier")).toBeNull();
    // 3999 ms after the second notice, and 6999 after the first, it still stands; one more
    // millisecond completes its 4000.
    await act(() => jest.advanceTimersByTime(3999));
    expect(screen.getByText("Second")).toBeOnTheScreen();
    await act(() => jest.advanceTimersByTime(1));
    expect(screen.queryByText("Second")).toBeNull();
  });

  test("an action finds its notice gone, and may show the next", async () => {
    await render(<NoticeHost bottom={0} />);
    await act(() => showNotice("Supprimé", { label: "Annuler", run: () => showNotice("Rétabli") }));
    await fireEvent.press(screen.getByRole("button", { name: "Annuler" }));
    expect(screen.getByText("Rétabli")).toBeOnTheScreen();
  });

  test("the foot of the screen in sight stays free", async () => {
    // One mock answers for the foot and the host alike: top 600 and height 200 put the end at 800.
    const { default: native } = jest.requireActual<{ default: { measureInWindow: jest.Mock } }>(
      "@react-native/jest-preset/jest/MockNativeMethods",
    );
    // The foot ends with the screen.
    native.measureInWindow.mockImplementation((tell) => tell(0, 600, 360, 200));
    const app = () => (
      <>
        <Foot />
        <NoticeHost bottom={88} />
      </>
    );
    await render(app());
    // Tests lay nothing out, so the event is sent by hand; without it the host's end would stay 0.
    await fireEvent(screen.getByTestId("notices"), "layout");
    await act(() => showNotice("Envoyé"));
    const place = () => screen.getByTestId("notice").parent;
    // 800 less 600 plus the gap of 8, which beats the 88 of the tab bar.
    expect(place()).toHaveStyle({ bottom: 208 });
    // Losing the focus runs the hook's cleanup, which removes the foot, and `bottom` decides
    // again.
    mockShown = false;
    await screen.rerender(app());
    expect(place()).toHaveStyle({ bottom: 88 });
    mockShown = true;
  });

  test("the keyboard hides none", async () => {
    const { default: native } = jest.requireActual<{ default: { measureInWindow: jest.Mock } }>(
      "@react-native/jest-preset/jest/MockNativeMethods",
    );
    // The host now fills the window from 0 to 800. A keyboard from 500 down covers 300 of it, and
    // the gap makes 308.
    native.measureInWindow.mockImplementation((tell) => tell(0, 0, 360, 800));
    await render(<NoticeHost bottom={88} />);
    await act(() => showNotice("Copié"));
    const endCoordinates = { screenY: 500, height: 300 };
    await act(() => DeviceEventEmitter.emit("keyboardDidShow", { endCoordinates }));
    expect(screen.getByTestId("notice").parent).toHaveStyle({ bottom: 308 });
  });

  test("an action doesn't outlive its user", async () => {
    await render(<NoticeHost bottom={0} />);
    await act(() => showNotice("Enregistré", { label: "Voir", run: jest.fn() }));
    // Runs the callback that noticeStore registered when it was imported.
    await act(runResets);
    expect(screen.queryByText("Enregistré")).toBeNull();
  });
});

describe("menus", () => {
  const cancelled = jest.fn();
  const runs = [jest.fn(), jest.fn(), jest.fn()];
  const options = runs.map((run, index) => ({ label: `Choix ${index}`, run }));
  // Call counts with the cancel first: [0, 0, 1, 0] means that only the second option ran, once.
  const answers = () => [cancelled, ...runs].map((run) => run.mock.calls.length);
  // Clears the counts but not the implementations, so one given to a shared mock would last into
  // later tests.
  beforeEach(() => jest.clearAllMocks());

  const open = async () => {
    await render(<MenuHost bottom={0} />);
    await act(() => showMenu("Photo", options, "Annuler", cancelled));
  };

  test.each([
    ["an option", () => fireEvent.press(screen.getByText("Choix 1")), [0, 0, 1, 0]],
    ["the cancel row", () => fireEvent.press(screen.getByTestId("menu-cancel")), [1, 0, 0, 0]],
    ["the scrim", () => fireEvent.press(screen.getByTestId("menu-scrim")), [1, 0, 0, 0]],
    ["a newer menu", () => act(() => showMenu("", options, "Fermer")), [1, 0, 0, 0]],
    ["another user", () => act(runResets), [1, 0, 0, 0]],
  ])("%s answers once", async (_what, leave, expected) => {
    await open();
    await leave();
    // Closes once more, so a second answer would show in the counts. The newer menu has no
    // onCancel, and closing it adds nothing.
    await act(() => closeMenu());
    expect(answers()).toEqual(expected);
  });

  test("the next screen is free of it", async () => {
    await open();
    // The host mounted under the old path; rendering it with another makes useScreenLeft close the
    // menu as cancelled.
    mockPath = "/units";
    await screen.rerender(<MenuHost bottom={0} />);
    expect(screen.queryByText("Photo")).toBeNull();
    expect(answers()).toEqual([1, 0, 0, 0]);
  });

  test("an option may open the next menu", async () => {
    // Works because closeMenu empties the store before the option runs; the other way round it
    // would wipe out the new menu.
    runs[0]?.mockImplementation(() => showMenu("Suite", options, "Annuler"));
    await open();
    await fireEvent.press(screen.getByText("Choix 0"));
    expect(screen.getByText("Suite")).toBeOnTheScreen();
    // Empties the shared store, which unmounting the host doesn't do.
    await act(() => closeMenu());
  });
});
