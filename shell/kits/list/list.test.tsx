/*
 * Renders `ListFrame` without rows and checks what stands in their place: a sentence, a failure to
 * retry, or no claim of emptiness while a read is pending. The tests spread their own props over
 * one shared `frame`, whose list is ready and empty. One `refresh` mock serves the list and its
 * record alike, so its calls are cleared before each test and counted after a press.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import type { ComponentProps, ReactNode } from "react";
import { ApiError } from "@/core/api";
import { loadMessages } from "@/core/messages";
import { Row } from "@/ui";
import { useMe } from "../../me";
import { ListFrame } from "./index";

jest.mock("expo-router", () => ({ useRouter: () => ({}), usePathname: () => "/" }));
jest.mock("../../me", () => ({ useMe: jest.fn(() => ({ data: { all_buildings: true } })) }));
// This `AppList` draws `empty` when no section has a row, and nothing otherwise. Tools, head and
// foot are dropped, so the texts looked for can't come from there.
jest.mock("../../frames", () => ({
  AppList: ({ sections, empty }: { sections: { data: unknown[] }[]; empty: ReactNode }) =>
    sections.some(({ data }) => data.length) ? null : empty,
}));

const refresh = jest.fn(async () => {});
const list = {
  state: "ready",
  error: null,
  refreshing: false,
  loadingMore: false,
  loadMore: jest.fn(),
  refresh,
} as const;
const frame: ComponentProps<typeof ListFrame<string>> = {
  list,
  sections: [],
  keyOf: (row) => row,
  renderRow: (row) => <Row title={row} />,
  firstUse: { title: "Aucun lot" },
};
const searched = { text: "B", settled: "B", setText: jest.fn(), placeholder: "" };
const missing = { data: undefined, error: null, refetch: refresh };

beforeAll(() => loadMessages("fr"));
beforeEach(() => jest.clearAllMocks());

test.each([
  ["nothing at all", {}, "Aucun lot"],
  ["nothing in the view", { noneInView: { title: "Aucun ne doit" } }, "Aucun ne doit"],
  [
    "nothing found",
    {
      search: searched,
      // The search has settled, so `noMatch` wins over `noneInView`, which is given too to prove
      // that order.
      noMatch: (text: string) => ({ title: `Rien pour ${text}` }),
      noneInView: { title: "" },
    },
    "Rien pour B",
  ],
  [
    "rows whose record does not exist",
    {
      needs: { ...missing, error: new ApiError({ status: 404, code: "X" }) },
      notFound: "Ce dépôt n’existe plus.",
    },
    "Ce dépôt n’existe plus.",
  ],
])("%s is told in its own words", async (_what, props, text) => {
  await render(<ListFrame {...frame} {...props} />);
  expect(screen.getByText(text)).toBeVisible();
});

test.each([
  ["staff of some buildings", false, /^Vous ne voyez que .+ vos immeubles\.\sAjoutez-en un\.$/],
  ["those who see them all", true, /^Ajoutez-en un\.$/],
])("an empty list of what buildings hold tells %s what is true", async (_who, all_buildings, body) => {
  jest
    .mocked(useMe, { shallow: true })
    .mockReturnValue({ data: { all_buildings } } as ReturnType<typeof useMe>);
  await render(
    <ListFrame {...frame} ofBuildings firstUse={{ title: "Aucun contrat", body: "Ajoutez-en un." }} />,
  );
  expect(screen.getByText(body)).toBeVisible();
});

// The last number is how often `refresh` runs after one press: once for the list alone, twice when
// `needs` is read along with it, since its `refetch` is the same mock.
test.each([
  ["that can't be read", { list: { ...list, state: "failed" as const } }, 1],
  ["whose record can't be read", { needs: { ...missing, error: new Error("broken") } }, 2],
])("a list %s is read again, with all that it needs", async (_what, props, reads) => {
  await render(<ListFrame {...frame} {...props} />);
  expect(screen.queryByText("Aucun lot")).toBeNull();
  await fireEvent.press(screen.getByText("Réessayer"));
  expect(refresh).toHaveBeenCalledTimes(reads);
});

// `missing` has neither data nor an error, which is a record still being read.
test.each([
  ["the list", { list: { ...list, state: "loading" as const } }],
  ["its record", { needs: missing }],
])("while %s is read, nothing is said to be empty", async (_what, props) => {
  await render(<ListFrame {...frame} {...props} />);
  expect(screen.queryByText("Aucun lot")).toBeNull();
});
