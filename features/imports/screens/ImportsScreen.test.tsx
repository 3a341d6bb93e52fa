/*
 * Drives the imports screen through its picker and submit button and checks which workbook is
 * sent, and when. The screen, its form and the query client are real; the network, the device and
 * the router are replaced, and startImport is a mock that records its calls. Promises resolved by
 * hand decide whether picking, fetching or sending ends first, which is what these tests are
 * about.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { api } from "@/core/api";
import { copies } from "@/core/device/copies";
import { pickDocument } from "@/core/device/pickers";
import { loadMessages } from "@/core/messages";
import { startImport } from "../data/imports";
import { ImportsScreen } from "./ImportsScreen";

const mockPush = jest.fn();
jest.mock("expo-router", () => ({
  Stack: { Screen: () => null },
  useIsFocused: () => true,
  // The screen opens the new import only while it is in focus, so the push expected below depends
  // on this answer.
  useNavigation: () => ({ isFocused: () => true }),
  useRouter: () => ({ push: mockPush }),
}));
// Everything but the api object stays real, since the screen also needs ApiError from here. Only
// get is given, as the one call that posts is mocked below.
jest.mock("@/core/api", () => ({ ...jest.requireActual("@/core/api"), api: { get: jest.fn() } }));
jest.mock("@/core/device/copies", () => ({ copies: { fetch: jest.fn(), remove: jest.fn() } }));
jest.mock("@/core/device/network", () => ({ watchNetwork: jest.fn() }));
jest.mock("@/core/device/pickers", () => ({ pickDocument: jest.fn() }));
jest.mock("@/shell/frames/AppBanners", () => ({ AppBanners: () => null }));
jest.mock("../data/imports", () => ({
  ...jest.requireActual("../data/imports"),
  startImport: jest.fn(),
}));
const send = jest.mocked(startImport);

beforeAll(() => loadMessages("fr"));
beforeEach(async () => {
  jest.clearAllMocks();
  jest.mocked(api.get).mockResolvedValue({ results: [] });
  jest.mocked(copies.remove).mockResolvedValue();
  // An infinite gcTime starts no timer for unused queries, so none is left running after a test.
  const client = new QueryClient({
    defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY }, mutations: { gcTime: 0 } },
  });
  await render(
    <QueryClientProvider client={client}>
      <ImportsScreen />
    </QueryClientProvider>,
  );
});

const row = () => screen.getByTestId("choose-workbook");
const press = (testId: string) => fireEvent.press(screen.getByTestId(testId));
const sent = () => send.mock.calls.map(([{ name }]) => name);

/** Chooses a workbook from a drive that hands it over when the answer is called. */
async function choose(name: string) {
  const fetched = Promise.withResolvers<string>();
  // The empty type leaves it to the ending of the name to make this a workbook.
  jest.mocked(pickDocument).mockResolvedValueOnce({ uri: `drive:${name}`, name, type: "" });
  jest.mocked(copies.fetch).mockReturnValueOnce(fetched.promise);
  await press("choose-workbook");
  // Until this is called the workbook counts as still being fetched. The act lets the screen
  // settle before the test goes on.
  return () => act(async () => fetched.resolve(`copy:${name}`));
}

test("only the workbook in sight is sent", async () => {
  await (await choose("ancien.xlsx"))();
  const arrives = await choose("corrigé.xlsx");
  expect(row()).toHaveTextContent(/corrigé\.xlsx/);
  await press("submit");
  // The first workbook is complete and still in the draft, yet it must not go out under the name
  // of the second.
  expect(send).not.toHaveBeenCalled();

  await arrives();
  send.mockResolvedValueOnce({ id: "import-1" });
  await press("submit");
  expect(sent()).toEqual(["corrigé.xlsx"]);
  expect(mockPush).toHaveBeenCalledWith("/units/unit-import/import-1");
});

test("a workbook that arrives while another is sent waits for its turn", async () => {
  // The second picker is opened before the first workbook is sent, because the row can't be
  // pressed during sending. Its answer then arrives in the middle of it.
  await (await choose("un.xlsx"))();
  const picked = Promise.withResolvers<{ uri: string; name: string; type: string }>();
  jest.mocked(pickDocument).mockReturnValueOnce(picked.promise);
  jest.mocked(copies.fetch).mockResolvedValueOnce("copy:deux.xlsx");
  await press("choose-workbook");
  const answer = Promise.withResolvers<{ id: string }>();
  send.mockReturnValueOnce(answer.promise);
  await press("submit");

  await act(async () => picked.resolve({ uri: "drive:deux.xlsx", name: "deux.xlsx", type: "" }));
  // The first copy is still being read for sending, so replacing it in the draft must not delete
  // it.
  expect(copies.remove).not.toHaveBeenCalled();
  await act(async () => answer.resolve({ id: "import-1" }));
  expect(sent()).toEqual(["un.xlsx"]);
  // Once the server has answered, the copy that was sent is removed and the newer choice stays in
  // the row.
  expect(copies.remove).toHaveBeenCalledWith("copy:un.xlsx");
  expect(row()).toHaveTextContent(/deux\.xlsx/);

  send.mockResolvedValueOnce({ id: "import-2" });
  await press("submit");
  expect(sent()).toEqual(["un.xlsx", "deux.xlsx"]);
});
