/*
 * Both gates are tested with a small form that freezes its first record in state, so its testID
 * reveals whether it was kept or mounted anew. The first test hands each gate its reads directly.
 * The second runs a real query through the shared client, to see the gate wait while invalidated
 * data is read again.
 */
import { QueryClient, QueryClientProvider, queryOptions, useQuery } from "@tanstack/react-query";
import { render } from "@testing-library/react-native";
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { keys } from "@/core/api/keys";
import { FormGate, SheetGate } from "./index";

jest.mock("expo-router", () => ({ Stack: { Screen: () => null } }));
// Frames that render nothing keep their children unmounted, so the gates' placeholder never needs
// the `ReadGate` that the mock of `../read` leaves out.
jest.mock("../../frames", () => ({
  FormFrame: () => null,
  SheetFrame: () => null,
  useFormClose: () => ({}),
}));
jest.mock("./foot", () => ({}));
jest.mock("./useForm", () => ({}));
jest.mock("../read", () => ({ againOf: () => null }));

/** Holds what it opened with, as a form holds what is typed. */
function Form({ record }: { record: string }) {
  const [opened] = useState(record);
  return <View testID={`${opened}, ${record}`} />;
}

const client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

test.each([
  ["form", FormGate],
  ["sheet", SheetGate],
])("an open %s stays while its record lacks something again", async (_what, Gate) => {
  const gate = (data: string | undefined, error: Error | null = null) => (
    <Gate title="Lot" read={{ data, error, refetch: async () => undefined }}>
      {(record) => <Form record={record} />}
    </Gate>
  );
  const { rerender, queryByTestId } = await render(gate(undefined), { wrapper });
  expect(queryByTestId(/A1/)).toBeNull();
  await rerender(gate("A1"));
  await rerender(gate(undefined));
  await rerender(gate(undefined, new Error("down")));
  // Missing data leaves the last record in place, with or without an error.
  expect(queryByTestId("A1, A1")).not.toBeNull();
  await rerender(gate("A1 bis"));
  // A form mounted anew would read "A1 bis, A1 bis".
  expect(queryByTestId("A1, A1 bis")).not.toBeNull();
});

const answer = Promise.withResolvers<string>();
const UNIT = queryOptions({ queryKey: keys.unit.of("1"), queryFn: () => answer.promise });

function UnitForm() {
  const { data, error, refetch } = useQuery(UNIT);
  return (
    <FormGate title="Lot" read={{ data, error, refetch }}>
      {(record) => <Form record={record} />}
    </FormGate>
  );
}

test("a form doesn't open on what the user's last save has replaced", async () => {
  client.setQueryData(UNIT.queryKey, "A1");
  // Nothing observes the query yet, so this only marks it: "A1" stays cached as a success, and the
  // fetch below finds it stale.
  await client.invalidateQueries(UNIT);
  // The screen that it is opened from reads it already.
  const read = client.fetchQuery(UNIT);
  const { queryByTestId, findByTestId } = await render(<UnitForm />, { wrapper });
  // "A1" is in the cache, but the pending read holds the form back.
  expect(queryByTestId(/A1/)).toBeNull();
  answer.resolve("A1 bis");
  await read;
  // The end of the read may be told a moment before its answer: the form follows that.
  await findByTestId(/, A1 bis$/);
});
