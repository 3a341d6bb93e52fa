import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { useLocalSearchParams } from "expo-router";
import { ApiError, api } from "@/core/api";
import { loadMessages } from "@/core/messages";
import { DateSheet } from "./DateSheet";

const mockBack = jest.fn();
jest.mock("expo-router", () => ({
  Stack: { Screen: () => null },
  useIsFocused: () => true,
  useLocalSearchParams: jest.fn(),
  useRouter: () => ({ back: mockBack, canGoBack: () => true }),
}));
jest.mock("@/core/api", () => ({ ...jest.requireActual("@/core/api"), api: { post: jest.fn() } }));
jest.mock("@/shell/me", () => ({ useToday: () => "2026-03-05" }));
jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default,
);
jest.mock("@/core/device/network", () => ({ watchNetwork: jest.fn() }));
const post = jest.mocked(api.post);

beforeAll(() => loadMessages("fr"));
beforeEach(() => {
  jest.clearAllMocks();
  post.mockReset().mockResolvedValue(undefined);
});

const client = new QueryClient({ defaultOptions: { mutations: { gcTime: 0 } } });

async function submit(params: Record<string, string>) {
  jest.mocked(useLocalSearchParams).mockReturnValue({ id: "r1", ...params });
  await render(
    <QueryClientProvider client={client}>
      <DateSheet />
    </QueryClientProvider>,
  );
  await fireEvent.press(screen.getByTestId("submit"));
}

const WORKER = "/workers/{worker_id}/end/";
const CHEQUE = "/contributions/{contribution_id}/mark-cashed/";

test.each([
  [{ kind: "worker-end" }, WORKER, { ended_on: "2026-03-05" }],
  [{ receipt: "0" }, WORKER, { ended_on: "2026-03-05" }],
  [{ kind: "contribution-cashed", receipt: "1" }, CHEQUE, { cashed_on: "2026-03-05" }],
  [{ kind: "contribution-cashed" }, CHEQUE, { cashed_on: "2026-03-05" }],
  [
    { kind: "contribution-cashed", receipt: "0" },
    CHEQUE,
    { cashed_on: "2026-03-05", receipt_language: "fr" },
  ],
])("%j sends today's day", async (params, path, body) => {
  await submit(params);
  await waitFor(() => expect(mockBack).toHaveBeenCalledTimes(1));
  expect(post).toHaveBeenCalledWith(path, expect.objectContaining({ body }));
});

test("a refused day is told once, under the date", async () => {
  const errors = { ended_on: [{ message: "Avant son premier jour." }] };
  post.mockRejectedValue(
    new ApiError({ status: 422, code: "VALIDATION_ERROR", message: "À corriger.", errors }),
  );
  await submit({ kind: "worker-end" });
  expect(await screen.findByText("Avant son premier jour.")).toBeOnTheScreen();
  expect(screen.queryByText("À corriger.")).toBeNull();
  expect(mockBack).not.toHaveBeenCalled();
});
