/*
 * Renders `AmountField` with the form's own error and checks which words it shows: those, or how
 * to write thousands.
 */
import { render, screen } from "@testing-library/react-native";
import { loadMessages } from "@/core/messages";
import { AmountField } from "./fields";

beforeAll(() => loadMessages("fr"));

const OWN = "Un montant de 0 à 100 000 DH.";
const MARKS = /^Écrivez le montant sans séparer les milliers/;

// A mark between two digits, as in 1.500, changes the words, unless the form already shows how to
// write them.
test.each([
  ["cent", false, OWN],
  ["1.500", false, MARKS],
  ["1.500", true, OWN],
  ["200000", false, OWN],
])("of %p a form that shows how to write it (%p) says %p", async (value, showsHow, words) => {
  await render(
    <AmountField label="Montant" value={value} onChangeText={jest.fn()} error={OWN} showsHow={showsHow} />,
  );
  expect(screen.getByText(words)).toBeOnTheScreen();
});
