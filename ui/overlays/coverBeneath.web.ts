/**
 * Takes everything drawn before an element out of reach of pointer, keyboard and screen reader, moves the focus
 * into it, and calls `onEscape`. What lies above it, such as a notice, stays reachable. Gives back how to undo.
 */
export function coverBeneath(layer: HTMLElement, onEscape: () => void): () => void {
  const covered: HTMLElement[] = [];
  for (
    let element: HTMLElement | null = layer;
    element && element !== document.body;
    element = element.parentElement
  ) {
    for (let before = element.previousElementSibling; before; before = before.previousElementSibling) {
      if (before instanceof HTMLElement && !before.inert) covered.push(before);
    }
  }
  const focused = document.activeElement;
  for (const element of covered) element.inert = true;
  if (!layer.contains(document.activeElement)) layer.focus({ preventScroll: true });

  const onKey = (event: KeyboardEvent) => {
    if (event.key !== "Escape" || event.isComposing || event.defaultPrevented) return;
    if (layer.closest("[inert]")) return;
    // A long text would go without a question.
    if (event.target instanceof HTMLTextAreaElement && event.target.value) return;
    event.preventDefault();
    onEscape();
  };
  // On the way down: react-native-web's text fields let no key come up.
  document.addEventListener("keydown", onKey, true);
  return () => {
    document.removeEventListener("keydown", onKey, true);
    for (const element of covered) element.inert = false;
    if (focused instanceof HTMLElement && focused.isConnected) focused.focus({ preventScroll: true });
  };
}
