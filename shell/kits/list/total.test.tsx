/*
 * Renders the head of a sum for three pairings of rights and kind of sum, and counts the French
 * note on one's own buildings.
 */
import { render, screen } from "@testing-library/react-native";
import { loadMessages } from "@/core/messages";
import { useMe } from "../../me";
import { TotalHead } from "./total";

jest.mock("../../me", () => ({ useMe: jest.fn() }));

beforeAll(() => loadMessages("fr"));

test.each([
  ["staff of some buildings what it leaves out", false, false, true],
  ["those who see them all nothing more", true, false, false],
  ["nobody that of a sum of the whole residence", false, true, false],
])("a sum tells %s", async (_who, all_buildings, ofResidence, isPart) => {
  jest
    .mocked(useMe, { shallow: true })
    .mockReturnValue({ data: { all_buildings } } as ReturnType<typeof useMe>);
  await render(<TotalHead total={{ label: "Payé en 2026", amount: "0.00", ofResidence }} />);
  // The query gives an empty array when nothing matches, so one assertion serves both outcomes.
  expect(screen.queryAllByText("pour vos immeubles")).toHaveLength(isPart ? 1 : 0);
});
