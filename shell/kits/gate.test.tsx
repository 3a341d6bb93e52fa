/*
 * Checks that both gates keep an opened form mounted when the read behind them loses its data or
 * fails. The small form freezes its first record in state and puts it in its test id beside the
 * current one, which tells a remount from a record that didn't get through.
 */
import { render } from "@testing-library/react-native";
import { useState } from "react";
import { View } from "react-native";
import { FormGate, SheetGate } from "./form";

jest.mock("expo-router", () => ({ Stack: { Screen: () => null } }));
jest.mock("../frames", () => ({
  FormFrame: () => null,
  SheetFrame: () => null,
  useFormClose: () => ({}),
}));
jest.mock("./foot", () => ({}));
jest.mock("./submit", () => ({}));
jest.mock("./read", () => ({ readAgain: () => null }));

/** Holds what it opened with, as a form holds what is typed. */
function Form({ record }: { record: string }) {
  const [opened] = useState(record);
  return <View testID={`${opened}, ${record}`} />;
}

test.each([
  ["form", FormGate],
  ["sheet", SheetGate],
])("an open %s stays while its record lacks something again", async (_what, Gate) => {
  const gate = (data: string | undefined, error: Error | null = null) => (
    <Gate title="Lot" read={{ data, error, refetch: async () => undefined }}>
      {(record) => <Form record={record} />}
    </Gate>
  );
  const { rerender, queryByTestId } = await render(gate(undefined));
  expect(queryByTestId(/A1/)).toBeNull();
  await rerender(gate("A1"));
  await rerender(gate(undefined));
  await rerender(gate(undefined, new Error("down")));
  expect(queryByTestId("A1, A1")).not.toBeNull();
  // The open form gets the new record while its state still holds A1; a remount would give "A1
  // bis, A1 bis".
  await rerender(gate("A1 bis"));
  expect(queryByTestId("A1, A1 bis")).not.toBeNull();
});
