/*
 * Tests the cash screen with its real selection store and a faked API that serves 60 items over
 * three pages. Navigation and rights are mocked, so each test can look at the pushed address and
 * at what the store holds after a press. The shared state is reset before each test.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { fireEvent, render, screen } from "@testing-library/react-native";
import { ApiError, api, type PagedList } from "@/core/api";
import { loadMessages } from "@/core/messages";
import { standIn } from "@/shell/addresses/useRecordTab";
import { NoticeHost } from "@/ui";
import { type CashItem, type CashSummary, depositIds, useCashSelection } from "../data/cash";
import { CashScreen } from "./CashScreen";

/**
 * Jest lifts the mock calls above the other code and lets their factories refer to outer variables
 * only if the names start with "mock". It is read inside useRouter, at render time, when it has
 * its value.
 */
const mockPush = jest.fn();
jest.mock("expo-router", () => ({
  Stack: { Screen: () => null },
  useIsFocused: () => true,
  useRouter: () => ({ push: mockPush }),
}));
// Only api is replaced; ApiError stays the real class, so the error thrown below is the kind the
// app knows.
jest.mock("@/core/api", () => ({ ...jest.requireActual("@/core/api"), api: { get: jest.fn() } }));
const mockCan = jest.fn();
jest.mock("@/shell/me", () => ({ useCan: () => mockCan, useMe: () => ({}) }));
jest.mock("@/shell/frames/AppBanners", () => ({ AppBanners: () => null }));
const get = jest.mocked(api.get);

/**
 * Numbers 1 and 2 both get id "1", the first as a payment and the second as a contribution; number
 * 3 is payment "2".
 */
const cash = (number: number): CashItem => ({
  // Every payment shares its id with a contribution.
  id: `${Math.ceil(number / 2)}`,
  kind: number % 2 ? "PAYMENT" : "CONTRIBUTION",
  unit: { reference: `A${number}` },
  paid_by: "",
  main_contact_name: "Ghita Rami",
  collection: null,
  receipt_number: null,
  receipt: null,
  received_on: "2026-03-01",
  days_waiting: 3,
  is_late: false,
  amount: "100.00",
});

/** A till of three pages. */
function page(number: number): PagedList<CashItem, CashSummary> {
  const summary = {
    total: "6000.00",
    count: 60,
    oldest_received_on: "2026-03-01",
    is_late: false,
    late_days: 14,
    bank: null,
  };
  // Pages one and two hold 25 items and the third 10, which makes 60. Page three starts at (3 - 1)
  // * 25 + 1 = 51.
  const results = Array.from({ length: number === 3 ? 10 : 25 }, (_, at) => cash((number - 1) * 25 + at + 1));
  return { results, count: 60, page: number, total_pages: 3, summary };
}

/**
 * The page number that the faked API refuses; undefined lets them all through.
 */
let unreachable: number | undefined;

beforeAll(() => loadMessages("fr"));
beforeEach(() => {
  jest.clearAllMocks();
  unreachable = undefined;
  // The store lives outside the component tree, so a choice would otherwise leak into the next
  // test.
  useCashSelection.getState().clear();
  mockCan.mockReturnValue(true);
  get.mockImplementation(async (...[, options]) => {
    const number = Number(options?.query?.page);
    if (number === unreachable) throw new ApiError({ status: 0, code: "NETWORK_ERROR" });
    return page(number);
  });
});

async function open() {
  // Without retries a refused page fails at once, and an infinite gcTime leaves no clean-up timer
  // running after the test.
  const client = new QueryClient({
    defaultOptions: { queries: { retry: false, gcTime: Number.POSITIVE_INFINITY } },
  });
  await render(
    <QueryClientProvider client={client}>
      <CashScreen />
      <NoticeHost bottom={0} />
    </QueryClientProvider>,
  );
  // The first row appears only once page one has arrived, so tests can press things straight after
  // this.
  await screen.findByTestId("cash-PAYMENT-1");
}

const press = (testId: string) => fireEvent.press(screen.getByTestId(testId));
const handedOver = () => useCashSelection.getState();

test("the whole till is chosen across its pages and handed over with its total", async () => {
  await open();
  await press("choose-all");
  expect(await screen.findByText("Déposer 6 000,00 DH à la banque")).toBeOnTheScreen();
  await press("deposit");
  expect(mockPush).toHaveBeenCalledWith("/money/deposit");
  expect(handedOver()).toMatchObject({ whole: "6000.00" });
  expect(handedOver().items).toHaveLength(60);

  // A second press on the same control drops the choice, and the deposit button goes with it.
  await press("choose-all");
  expect(screen.queryByTestId("deposit")).toBeNull();
});

test("some cash is handed over in the order of the list, and by what brought it in", async () => {
  await open();
  // Payment 2 is pressed twice and so drops out again. Payment 1 and contribution 1 remain, which
  // share an id and must still end up in separate lists.
  for (const id of ["cash-CONTRIBUTION-1", "cash-PAYMENT-2", "cash-PAYMENT-1", "cash-PAYMENT-2"])
    await press(id);
  expect(screen.getByText("Déposer 2 encaissements à la banque")).toBeOnTheScreen();
  await press("deposit");
  expect(handedOver().whole).toBeNull();
  expect(depositIds(handedOver().items)).toEqual({ payment_ids: ["1"], contribution_ids: ["1"] });
});

test("a page that can't be read ends the choice of everything", async () => {
  // Page one still loads, so the screen opens normally and the failure comes only when choosing
  // everything asks for page two.
  unreachable = 2;
  await open();
  await press("choose-all");
  expect(await screen.findByText(/Problème de connexion/)).toBeOnTheScreen();
  expect(screen.queryByTestId("deposit")).toBeNull();
  unreachable = undefined;
  await press("choose-all");
  expect(await screen.findByText("Déposer 6 000,00 DH à la banque")).toBeOnTheScreen();
});

test("whoever may not take cash to the bank opens the payments behind it", async () => {
  mockCan.mockReturnValue(false);
  standIn("more");
  await open();
  expect(screen.queryByTestId("choose-all")).toBeNull();
  // Without the right to deposit, a press on the row opens the payment instead of choosing it.
  await press("cash-PAYMENT-1");
  expect(mockPush).toHaveBeenCalledWith("/more/payment/1");
});
