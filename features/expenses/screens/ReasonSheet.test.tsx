import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { useLocalSearchParams } from "expo-router";
import { ApiError, api } from "@/core/api";
import { loadMessages } from "@/core/messages";
import { ReasonSheet } from "./ReasonSheet";

const mockBack = jest.fn();
jest.mock("expo-router", () => ({
  Stack: { Screen: () => null },
  useIsFocused: () => true,
  useLocalSearchParams: jest.fn(),
  useRouter: () => ({ back: mockBack, canGoBack: () => true }),
}));
jest.mock("@/core/api", () => ({ ...jest.requireActual("@/core/api"), api: { post: jest.fn() } }));
jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default,
);
jest.mock("@/core/device/network", () => ({ watchNetwork: () => () => undefined }));
const post = jest.mocked(api.post);

beforeAll(() => loadMessages("fr"));
beforeEach(() => {
  jest.clearAllMocks();
  post.mockReset().mockResolvedValue(undefined);
});

const client = new QueryClient({ defaultOptions: { mutations: { gcTime: 0 } } });

async function open(params: Record<string, string>) {
  jest.mocked(useLocalSearchParams).mockReturnValue(params);
  await render(
    <QueryClientProvider client={client}>
      <ReasonSheet />
    </QueryClientProvider>,
  );
}

const type = (text: string) => fireEvent.changeText(screen.getByLabelText(/^Motif/), text);
const submit = () => fireEvent.press(screen.getByTestId("submit"));

test.each([
  ["repair-cancel", "Annuler « B12 »", "/repairs/{repair_id}/cancel/"],
  ["repair-reopen", "Rouvrir « B12 »", "/repairs/{repair_id}/reopen/"],
  ["expense-cancel", "Annuler la dépense de B12", "/expenses/{expense_id}/cancel/"],
  ["withdrawal-cancel", "Annuler le retrait de B12", "/small-cash/withdrawals/{withdrawal_id}/cancel/"],
  ["refund-cancel", "Annuler l’argent rendu : B12", "/refunds/{refund_id}/cancel/"],
  ["payee-refund-cancel", "Annuler le remboursement : B12", "/payee-refunds/{refund_id}/cancel/"],
  ["deposit-cancel", "Annuler le dépôt : B12", "/cash-deposits/{deposit_id}/cancel/"],
  ["contribution-cancel", "Annuler la contribution : B12", "/contributions/{contribution_id}/cancel/"],
  ["toString", "Annuler « B12 »", "/repairs/{repair_id}/cancel/"],
])("%s", async (kind, title, path) => {
  await open({ kind, id: "r1", label: "B12" });
  expect(screen.getByText(title)).toBeOnTheScreen();
  await type("  saisie en double ");
  await submit();
  await waitFor(() => expect(mockBack).toHaveBeenCalledTimes(1));
  const [called, options] = post.mock.calls[0] ?? [];
  expect(called).toBe(path);
  expect(Object.values(options?.path ?? {})).toEqual(["r1"]);
  expect(options?.body).toEqual({ reason: "saisie en double" });
});

test("a reason that is too short is asked for again, and a refused one stays as it was typed", async () => {
  await open({ kind: "expense-cancel", id: "e1" });
  await type(" no ");
  expect(screen.queryByText(/caractères au moins/)).toBeNull();
  await submit();
  expect(screen.getByText("Donnez la raison (3 caractères au moins).")).toBeOnTheScreen();
  expect(post).not.toHaveBeenCalled();

  post.mockRejectedValueOnce(new ApiError({ status: 409, code: "PAID", message: "Déjà remboursée." }));
  await type("non");
  await submit();
  expect(await screen.findByText("Déjà remboursée.")).toBeOnTheScreen();
  expect(screen.getByLabelText(/^Motif/)).toHaveProp("value", "non");
  await submit();
  await waitFor(() => expect(mockBack).toHaveBeenCalled());
  // What it was refused for may have been put right elsewhere: it is a new request.
  const [refused, taken] = post.mock.calls.map(([, options]) => options?.idempotencyKey);
  expect(taken).not.toBe(refused);
});
