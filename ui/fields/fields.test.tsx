/*
 * Renders each kind of field without a form frame around it and checks what a user sees, hears or
 * sets off. Fields are mostly found by label, or by role and name, so the lookups themselves also
 * check what a screen reader would announce. The date dialog is replaced for the whole file by a
 * mock that is set back before each test; a test that wants a chosen date says so itself. Values
 * are fixed props except in the amount test, where a small form holds the state.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import { pickDate } from "@/core/device/dateDialog";
import { AmountField } from "./AmountField";
import { DateField } from "./DateField";
import { FieldGroup } from "./FieldGroup";
import { MenuPicker } from "./MenuPicker";
import { PickerField } from "./PickerField";
import { SwitchRow } from "./SwitchRow";
import { TextField } from "./TextField";

jest.mock("@/core/device/dateDialog", () => ({ pickDate: jest.fn() }));
const answer = jest.mocked(pickDate);
// Reset drops both the recorded calls and the answer left by the test before. The null put in its
// place stands for a dialog closed without a choice.
beforeEach(() => answer.mockReset().mockResolvedValue(null));

function AmountForm({ onTyped }: { onTyped: (text: string) => void }) {
  const [value, setValue] = useState("");
  // Reports the raw text, then feeds it back as the value, so each further change meets a field
  // that already holds the text before it.
  const change = (text: string) => {
    onTyped(text);
    setValue(text);
  };
  return <AmountField label="Montant" currency="DH" value={value} onChangeText={change} />;
}

test("an amount is passed on as it is typed", async () => {
  const typed = jest.fn();
  await render(<AmountForm onTyped={typed} />);
  const input = screen.getByLabelText("Montant");
  const texts = ["1", "12", "12,", "12,5", "١٢,5 x"];
  for (const text of texts) await fireEvent.changeText(input, text);
  // Each call is a list of its arguments, as in [["1"], ["12"]]; flattened, it must equal the
  // typed texts in order, so a dropped, repeated or rewritten text fails.
  expect(typed.mock.calls.flat()).toEqual(texts);
  expect(input).toHaveProp("value", "١٢,5 x");
});

test.each([
  ["+212600041744", "06 00 04 17 44"],
  // Still being typed, or of another country: it stays as it is.
  ["+21260004", "+21260004"],
  ["+33 6 12 34 56 78", "+33 6 12 34 56 78"],
  ["06 00 04", "06 00 04"],
])("the phone number %s reads %s in its field", async (value, read) => {
  // The first number has nine digits after +212 and is set in pairs; +21260004 has only five, so
  // the pattern in TextField doesn't match and the text passes through.
  await render(<TextField label="Téléphone" keyboardType="phone-pad" value={value} />);
  expect(screen.getByLabelText("Téléphone")).toHaveProp("value", read);
});

test.each([
  [500, 500, "500 / 500"],
  [500, 499, undefined],
  [4, 4, undefined],
])("a field for %d characters that holds %d says %p", async (maxLength, length, said) => {
  // 500 of 500 is full and long enough to be counted; 499 isn't full; 4 of 4 is full, but a limit
  // under 20 is never counted.
  await render(<TextField label="Remarque" maxLength={maxLength} value={"a".repeat(length)} />);
  // Without a count the query gives null, and the optional chain turns that into the undefined
  // that the table expects.
  expect(screen.queryByText(/\d \/ \d/)?.props.children).toBe(said);
});

describe("a date", () => {
  test("changes with a choice, and stays without one", async () => {
    const change = jest.fn();
    await render(<DateField label="Date" value="2026-03-05" onChange={change} />);
    const field = screen.getByRole("button", { name: "Date, 5 mars 2026" });
    await fireEvent.press(field);
    // The answer is still the null set before each test, so this press opens the dialog and
    // changes nothing.
    expect(change).not.toHaveBeenCalled();
    answer.mockResolvedValue("2026-04-01");
    await fireEvent.press(field);
    // Compares all calls since the start: a single one, from the second press, with the date as
    // its only argument.
    expect(change.mock.calls).toEqual([["2026-04-01"]]);
  });

  test("is cleared without opening the dialog", async () => {
    const clear = jest.fn();
    const field = (value: string) => (
      <DateField label="Date" value={value} onChange={jest.fn()} onClear={clear} clearLabel="Effacer" />
    );
    await render(field("2026-03-05"));
    await fireEvent.press(screen.getByRole("button", { name: "Effacer" }));
    expect(clear).toHaveBeenCalledTimes(1);
    // The press on the clearing button must not also count as a press on the field, which would
    // open the dialog.
    expect(answer).not.toHaveBeenCalled();
    // The way to clear is still passed in; it is the empty value alone that takes the button away.
    await screen.rerender(field(""));
    expect(screen.queryByRole("button", { name: "Effacer" })).toBeNull();
  });
});

test("a secret is shown and hidden again, and the caller hears the blur", async () => {
  const blur = jest.fn();
  await render(
    <TextField
      label="Mot de passe"
      value="secret"
      secureTextEntry
      autoCapitalize="words"
      reveal={{ show: "Afficher", hide: "Masquer" }}
      supporting="Huit caractères"
      error="Trop court"
      onBlur={blur}
    />,
  );
  // What is wrong is read out with the field.
  const input = screen.getByLabelText("Mot de passe, Trop court");
  expect(input).toHaveProp("secureTextEntry", true);
  // The caller asked for "words", but TextField spreads its settings for a secret after the
  // caller's props, so "none" wins.
  expect(input).toHaveProp("autoCapitalize", "none");
  await fireEvent.press(screen.getByRole("button", { name: "Afficher" }));
  expect(input).toHaveProp("secureTextEntry", false);
  // The button is named after what it will do next, so after the first press it has to be looked
  // up under its other label.
  await fireEvent.press(screen.getByRole("button", { name: "Masquer" }));
  expect(input).toHaveProp("secureTextEntry", true);
  await fireEvent(input, "focus");
  // TextField wraps this handler to follow the focus itself; the caller's own must still be
  // called, and once only.
  await fireEvent(input, "blur");
  expect(blur).toHaveBeenCalledTimes(1);
  expect(screen.getByText("Trop court")).toBeOnTheScreen();
  expect(screen.queryByText("Huit caractères")).toBeNull();
});

test("a picker without a way to pick is announced as disabled", async () => {
  await render(<PickerField label="Lot" value="B-104" supporting="Doit 200,00 DH" />);
  expect(screen.getByRole("button", { name: "Lot, B-104, Doit 200,00 DH" })).toBeDisabled();
});

test("a menu closes before it tells, also for the option already chosen", async () => {
  const change = jest.fn();
  const options = [
    { key: true, label: "Oui" },
    { key: false, label: "Non" },
  ];
  await render(<MenuPicker label="Visible" value={false} options={options} onChange={change} />);
  await fireEvent.press(screen.getByRole("button", { name: "Visible, Non" }));
  await fireEvent.press(screen.getByRole("menuitem", { name: "Non" }));
  // The menu starts at false and false is picked again: the choice is passed on although nothing
  // differs.
  expect(change.mock.calls).toEqual([[false]]);
  expect(screen.queryByRole("menuitem")).toBeNull();
});

test("a group without fields shows nothing, not even its footer", async () => {
  // The false child is what a condition such as `shown && <TextField />` leaves behind when it
  // doesn't hold.
  await render(<FieldGroup footer="Facultatif">{false}</FieldGroup>);
  expect(screen.toJSON()).toBeNull();
});

test("what nobody may change here is read out as such", async () => {
  await render(
    <>
      <TextField label="Nom" value="Les Orangers" editable={false} />
      <PickerField label="Type" value="Appartement" />
      <SwitchRow name="all" label="Tous les immeubles" value locked onChange={jest.fn()} />
    </>,
  );
  expect(screen.getByLabelText("Nom")).toBeDisabled();
  expect(screen.getByRole("button", { name: "Type, Appartement" })).toBeDisabled();
  // SwitchRow hands `locked` on to its Switch and gives the row no press handler, so neither the
  // words nor the switch can change it.
  expect(screen.getByLabelText("Tous les immeubles")).toBeDisabled();
});

test("a press on the words of a switch turns it, and a screen reader tells them once", async () => {
  const change = jest.fn();
  await render(
    <SwitchRow name="ar" label="En arabe" supporting="Sinon en français" value={false} onChange={change} />,
  );
  // The row's words are hidden from screen readers, so the query has to ask for hidden elements.
  // The press passes on the opposite of the value, here true for false.
  await fireEvent.press(screen.getByText("En arabe", { includeHiddenElements: true }));
  expect(change).toHaveBeenCalledWith(true);
  expect(screen.queryByText("En arabe", { includeHiddenElements: false })).toBeNull();
  // The switch carries the words instead: label and supporting text joined by a comma, with the
  // absent error left out.
  expect(screen.getByLabelText("En arabe, Sinon en français")).toBeVisible();
});
