/*
 * Checks how people and numbers are shown at their limits: initials, the set of built-in pictures,
 * the avatar's fallbacks, and the values that a badge and a progress bar give out.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { CountBadge } from "../status/CountBadge";
import { ProgressBar } from "../status/ProgressBar";
import { Avatar } from "./Avatar";
import { AVATAR_KEYS } from "./avatars";
import { initialsOf } from "./initials";

// Parentheses count as spaces, so a word inside them gives its letter too. Blank names give an
// empty string.
test.each([
  ["alpha beta gamma", "AG"],
  ["alpha", "AL"],
  ["a", "A"],
  ["  ", ""],
  ["Salma (Nelvo)", "SN"],
  ["كريم بناني", "كب"],
])("the initials of %j are %j", (name, initials) => {
  expect(initialsOf(name)).toBe(initials);
});

test("the built-in pictures are those that the server names", () => {
  // Places 98 and 99 straddle the step to three digits, where an alphabetical order would have put
  // "a-100" much earlier.
  expect(AVATAR_KEYS).toHaveLength(116);
  expect([AVATAR_KEYS[0], AVATAR_KEYS[98], AVATAR_KEYS[99], AVATAR_KEYS[115]]).toEqual([
    "a-01",
    "a-99",
    "a-100",
    "a-116",
  ]);
});

test("a photo that fails gives way to the picture, and a new address is tried", async () => {
  // Avatar hides itself from accessibility, so the queries must ask for hidden elements.
  const hidden = { includeHiddenElements: true };
  const avatar = (photo: string, avatarKey = "a-07") => (
    <Avatar name="Sara Alami" photo={photo} avatarKey={avatarKey} />
  );
  await render(avatar("https://files.test/1"));
  await fireEvent(screen.getByTestId("avatar-photo", hidden), "error");
  expect(screen.getByTestId("avatar-image", hidden)).toBeTruthy();
  // The same failed address with a key outside the set leaves only the letters.
  await screen.rerender(avatar("https://files.test/1", "a-200"));
  expect(screen.getByText("SA", hidden)).toBeTruthy();
  await screen.rerender(avatar("https://files.test/2"));
  expect(screen.getByTestId("avatar-photo", hidden)).toBeTruthy();
});

test.each([
  [0, null],
  [1, "1"],
  [99, "99"],
  [2500, "99+"],
])("a count of %s shows %s", async (count, text) => {
  await render(<CountBadge count={count}>{null}</CountBadge>);
  if (text) expect(screen.getByText(text)).toBeOnTheScreen();
  else expect(screen.queryByText(/./)).toBeNull();
});

// Shares outside 0 to 1 are clamped, not a number counts as 0, and 33.7 percent is rounded to 34.
test.each([
  [1.4, 100],
  [-0.2, 0],
  [Number.NaN, 0],
  [0.337, 34],
])("a share of %s is reported as %s", async (share, now) => {
  await render(<ProgressBar share={share} tone="brand" label="Payé" />);
  expect(screen.getByRole("progressbar", { name: "Payé" })).toHaveAccessibilityValue({
    min: 0,
    max: 100,
    now,
  });
});
