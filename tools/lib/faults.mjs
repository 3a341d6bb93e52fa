import { readdirSync, readFileSync } from "node:fs";

const leaves = (value) => (typeof value === "string" ? [value] : Object.values(value).flatMap(leaves));

/** The app's own words, in both languages. They have to fit, where a name may end in "…". */
const OWN_WORDS = readdirSync("messages", { recursive: true })
  .filter((name) => name.endsWith(".json"))
  .flatMap((name) => leaves(JSON.parse(readFileSync(`messages/${name}`, "utf8"))));

/** What stands of them in a longer text, between the names and numbers that are put in. */
const OWN_PARTS = OWN_WORDS.flatMap((words) => words.split(/[{}#]/))
  .map((part) => part.trim())
  .filter((part) => part.length > 9 && part.includes(" "));

/** Runs in the page: what the phone's edge, or whatever holds it, cuts. */
function cutThings({ words, parts }) {
  const found = new Set();
  const tell = (what, text, holder) => {
    const place = holder.closest("[data-testid]")?.dataset.testid;
    const named = text && ` "${text.trim().slice(0, 60)}"`;
    found.add(`${what}:${named}${place ? ` (in ${place})` : ""}`);
  };
  const isShown = (element) =>
    // What is hidden from readers is ornament, or lies beneath another screen.
    !element.closest("[aria-hidden=true], [inert]") &&
    element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
  /** Not so a file that is named like a thing of the app, nor a long message after the word for its kind. */
  const isOwn = (text) =>
    words.includes(text) ||
    (!/\.\w{3,4}$/.test(text) && parts.some((part) => part.length > text.length / 2 && text.includes(part)));

  /** The style of the first box that hides some of what lies in it: more than `air`, and out of reach by scrolling. */
  function cutBy(holder, area, air) {
    const scrolls = { across: false, down: false };
    for (let box = holder; box; box = box.parentElement) {
      const style = getComputedStyle(box);
      const { overflowX, overflowY } = style;
      if (overflowX === "visible" && overflowY === "visible") continue;
      const edge = box.getBoundingClientRect();
      const across = area.left + air < edge.left || area.right - air > edge.right;
      const down = area.top + air < edge.top || area.bottom - air > edge.bottom;
      scrolls.across ||= /auto|scroll/.test(overflowX);
      scrolls.down ||= /auto|scroll/.test(overflowY);
      if ((across && !scrolls.across) || (down && !scrolls.down)) return style;
    }
  }

  function lookAtText(node) {
    const range = document.createRange();
    range.selectNodeContents(node);
    const text = range.getBoundingClientRect();
    if (!text.width) return;
    // A line's box is taller than its letters, and where a text wraps, a space hangs over the edge.
    const cut = cutBy(node.parentElement, text, range.getClientRects()[0].height / 4);
    if (!cut) return;
    const ends = cut.textOverflow === "ellipsis" || cut.webkitLineClamp !== "none";
    // Names and what people wrote may end in "…".
    if (!ends || isOwn(node.data)) tell(ends ? "shortened" : "cut off", node.data, node.parentElement);
  }

  /** An icon is a letter of its own font, which no reader hears. */
  const isIcon = (element) => getComputedStyle(element).fontFamily.includes("MaterialSymbols");

  function lookAtThing(element, what) {
    const area = element.getBoundingClientRect();
    // A touch area may reach over the edge a little.
    if (area.width && cutBy(element.parentElement, area, area.width / 4)) tell(what, "", element);
  }

  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const { currentNode: node } = texts;
    const { parentElement: holder } = node;
    if (!node.data.trim()) continue;
    if (isIcon(holder)) {
      if (isShown(holder.parentElement)) lookAtThing(holder, "icon out of sight");
    } else if (isShown(holder)) lookAtText(node);
  }
  for (const control of document.querySelectorAll("button, a, input, textarea, [role=button], [role=switch]"))
    if (isShown(control)) lookAtThing(control, "control out of sight");

  /** Where the letters of the first line stand, without the air around them. */
  const lettersOf = (element) => {
    const range = document.createRange();
    range.selectNodeContents(element);
    const { top, height } = element.matches("input")
      ? element.getBoundingClientRect()
      : (range.getClientRects()[0] ?? element.getBoundingClientRect());
    const half = 0.36 * Number.parseFloat(getComputedStyle(element).fontSize);
    return { top: top + height / 2 - half, bottom: top + height / 2 + half };
  };
  for (const label of document.querySelectorAll("[data-testid=field-label]")) {
    const box = label.parentElement.parentElement;
    const content = box.querySelector("input, [dir=auto]");
    if (isShown(box) && content !== label && lettersOf(content).top < lettersOf(label).bottom)
      tell("covered by its label", content.value ?? content.textContent, content);
  }

  // The phone's header is this high, the browser's a little higher.
  for (const title of document.querySelectorAll("[data-testid=header-title]"))
    if (isShown(title) && title.offsetHeight > 56) tell("too high for the header", title.textContent, title);

  const placeholders = [...document.querySelectorAll("[data-pulse]")];
  if (placeholders.some(({ parentElement: holder }) => isShown(holder.parentElement)))
    found.add("still shows placeholders");

  const pen = document.createElement("canvas").getContext("2d");
  for (const field of document.querySelectorAll("input, textarea")) {
    const text = field.value || field.placeholder;
    if (!isShown(field) || field.matches("textarea")) continue;
    const { font, paddingInlineStart, paddingInlineEnd } = getComputedStyle(field);
    pen.font = font;
    const room =
      field.clientWidth - Number.parseFloat(paddingInlineStart) - Number.parseFloat(paddingInlineEnd);
    if (pen.measureText(text).width > room + 1) tell("cut off", text, field);
  }

  const { scrollWidth } = document.scrollingElement;
  if (scrollWidth > innerWidth) found.add(`wider than the phone: ${scrollWidth} of ${innerWidth}`);
  return [...found];
}

/** Runs in the page: texts that hardly stand out from their ground, and those that a screen reader passes over. */
function hardToMakeOut() {
  const found = new Set(document.title === "Nelvo" ? ["the page isn't named after its screen"] : []);
  const isShown = (element) =>
    !element.closest("[aria-hidden=true], [aria-disabled=true], [inert]") &&
    element.checkVisibility({ opacityProperty: true, visibilityProperty: true });

  const channels = (color) => color.match(/[\d.]+/g).map(Number);
  const light = (color) =>
    channels(color)
      .slice(0, 3)
      .map((part) => part / 255)
      .map((part) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4))
      .reduce((sum, part, at) => sum + part * [0.2126, 0.7152, 0.0722][at], 0);
  const contrast = (one, other) => {
    const [less, more] = [light(one), light(other)].sort((a, b) => a - b);
    return (more + 0.05) / (less + 0.05);
  };
  const holdersOf = (element) => (element ? [element, ...holdersOf(element.parentElement)] : []);
  function groundOf(element) {
    const { left, top, width, height } = element.getBoundingClientRect();
    const things = document.elementsFromPoint(left + width / 2, top + height / 2);
    // What can't be touched, or lies below the screen, isn't among them.
    const beneath = things.includes(element) ? things.slice(things.indexOf(element)) : holdersOf(element);
    const grounds = beneath.map((thing) => getComputedStyle(thing).backgroundColor);
    return grounds.find((ground) => (channels(ground)[3] ?? 1) === 1) ?? "rgb(255, 255, 255)";
  }

  /** What is inside these is only heard by their name. */
  const named = ["button", "checkbox", "radio", "tab", "menuitem"].map(
    (role) => `[role=${role}][aria-label]`,
  );
  const wordsOf = (text) => text.toLowerCase().match(/\p{L}{3,}/gu) ?? [];

  const texts = document.createTreeWalker(document.querySelector("#root"), NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const { data, parentElement: holder } = texts.currentNode;
    const { fontFamily, fontSize, color } = getComputedStyle(holder);
    if (!data.trim() || fontFamily.includes("MaterialSymbols") || !isShown(holder)) continue;
    const text = data.trim().slice(0, 60);
    const ratio = contrast(color, groundOf(holder));
    if (ratio < (Number.parseFloat(fontSize) < 24 ? 4.5 : 3))
      found.add(`hard to read, ${ratio.toFixed(2)} to 1: "${text}"`);

    const control = holder.closest(`button[aria-label], ${named}`);
    const words = wordsOf(data);
    // A date may be read out at greater length, and a status in other words.
    if (!control || words.length < 2) continue;
    const heard = wordsOf(control.ariaLabel);
    if (!words.some((word) => heard.includes(word)))
      found.add(`not read out with "${control.ariaLabel.slice(0, 60)}": "${text}"`);
  }
  return [...found];
}

const CONTROLS =
  /^(button|link|checkbox|radio|switch|tab|textbox|searchbox|combobox|menuitem\w*|slider|option)$/;

/** Controls that a screen reader can't name. */
async function namelessControls(page) {
  const tools = await page.context().newCDPSession(page);
  const { nodes } = await tools.send("Accessibility.getFullAXTree");
  const nameless = nodes.filter(
    ({ ignored, role, name }) => !ignored && CONTROLS.test(role?.value) && !name?.value?.trim(),
  );
  const sentences = await Promise.all(
    nameless.map(async ({ role, backendDOMNodeId: backendNodeId }) => {
      const { outerHTML } = await tools.send("DOM.getOuterHTML", { backendNodeId });
      const testId = /data-testid="([^"]+)"/.exec(outerHTML)?.[1];
      return `${role.value} without a name: ${testId ?? outerHTML.slice(0, 80)}`;
    }),
  );
  await tools.detach();
  return sentences;
}

/** What no screen may show, each in a sentence. */
export const faultsOf = async (page) => [
  ...(await page.evaluate(cutThings, { words: OWN_WORDS, parts: OWN_PARTS })),
  ...(await page.evaluate(hardToMakeOut)),
  ...(await namelessControls(page)),
];

/** Runs in the page: what somebody who has just come to the screen would have to scroll for. */
function unseen({ named, least }) {
  /** Nothing that is pinned lies over it. */
  const isInSight = (element) => {
    const { left, right, top, bottom } = element.getBoundingClientRect();
    // The air at the edges of a row may be covered.
    const air = 8;
    return [top + air, bottom - air].every((y) => {
      const hit = document.elementFromPoint((left + right) / 2, y);
      // A press on a button that is off goes to what holds it.
      return hit && (element.contains(hit) || hit.contains(element));
    });
  };
  const shown = (selector) =>
    [...document.querySelectorAll(selector)].filter(
      (element) => element.checkVisibility() && !element.closest("[inert], [aria-hidden=true]"),
    );
  if (named) {
    const whole = shown(`[data-testid^="${named}"]`).filter(isInSight).length;
    return whole < least ? [`the first screenful shows ${whole} of ${named}, not ${least}`] : [];
  }
  const buttons = shown("button, [role=button]");
  const large = 56;
  return buttons
    .filter((button, at) => [button, buttons[at - 1]].some((one) => one?.offsetHeight >= large))
    .filter((button) => !isInSight(button))
    .map((button) => `below the first screenful: "${button.textContent}"`);
}

/** What the first screenful lacks of the wanted, or else a large button or the one after it, the other way on. */
export const unseenOn = (page, wanted = {}) => page.evaluate(unseen, wanted);
