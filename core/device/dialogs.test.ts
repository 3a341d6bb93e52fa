/*
 * Checks, with the system's alert mocked, that endDialogs shows its dialog only over one still
 * open, and that a button pressed after the reset runs nothing.
 */
import { Alert } from "react-native";
import { runResets } from "../session/resets";
import { endDialogs, showDialog } from "./dialogs";

test("a question ends with its session: another dialog takes its place, and a late answer does nothing", () => {
  const alert = jest.spyOn(Alert, "alert").mockImplementation();
  const over = { title: "Votre session a expiré.", buttons: [{ label: "OK" }] };
  endDialogs(over);
  expect(alert).not.toHaveBeenCalled();

  const deactivate = jest.fn();
  showDialog({ title: "Désactiver Karim ?", buttons: [{ label: "Désactiver", run: deactivate }] });
  const [, , buttons] = alert.mock.lastCall ?? [];
  runResets();
  endDialogs(over);
  expect(alert.mock.lastCall?.[0]).toBe(over.title);
  // Pressed from the buttons captured before the reset, as a late tap would be.
  buttons?.[0]?.onPress?.();
  expect(deactivate).not.toHaveBeenCalled();
});
