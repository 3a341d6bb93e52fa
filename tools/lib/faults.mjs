import { readdirSync, readFileSync } from "node:fs";

const leaves = (value) => (typeof value === "string" ? [value] : Object.values(value).flatMap(leaves));

/** The app's own words, in both languages. They have to fit, where a name may end in "…". */
const OWN_WORDS = readdirSync("messages", { recursive: true })
  .filter((name) => name.endsWith(".json"))
  .flatMap((name) => leaves(JSON.parse(readFileSync(`messages/${name}`, "utf8"))));

/** Runs in the page: texts that the phone's edge, or whatever holds them, cuts. */
function cutTexts(own) {
  const found = new Set();
  const words = new Set(own);
  const tell = (what, text, holder) => {
    const place = holder.closest("[data-testid]")?.dataset.testid;
    found.add(`${what}: "${text.trim().slice(0, 60)}"${place ? ` (in ${place})` : ""}`);
  };
  const isShown = (element) =>
    // What is hidden from readers is ornament, or lies beneath another screen.
    !element.closest("[aria-hidden=true], [inert]") &&
    element.checkVisibility({ opacityProperty: true, visibilityProperty: true });

  function lookAt(node) {
    const range = document.createRange();
    range.selectNodeContents(node);
    const text = range.getBoundingClientRect();
    if (!text.width) return;
    // A line's box is taller than its letters, and where a text wraps, a space hangs over the edge.
    const air = range.getClientRects()[0].height / 4;
    const scrolls = { across: false, down: false };
    for (let box = node.parentElement; box; box = box.parentElement) {
      const { overflowX, overflowY, textOverflow, webkitLineClamp } = getComputedStyle(box);
      if (overflowX === "visible" && overflowY === "visible") continue;
      const edge = box.getBoundingClientRect();
      const across = text.left + air < edge.left || text.right - air > edge.right;
      const down = text.top + air < edge.top || text.bottom - air > edge.bottom;
      scrolls.across ||= /auto|scroll/.test(overflowX);
      scrolls.down ||= /auto|scroll/.test(overflowY);
      if (!(across && !scrolls.across) && !(down && !scrolls.down)) continue;
      // The second line of a row, too, may end so.
      if (webkitLineClamp !== "none" || (textOverflow === "ellipsis" && !words.has(node.data))) return;
      return tell(textOverflow === "ellipsis" ? "shortened" : "cut off", node.data, node.parentElement);
    }
  }

  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const { currentNode } = texts;
    if (currentNode.data.trim() && isShown(currentNode.parentElement)) lookAt(currentNode);
  }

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
  ...(await page.evaluate(cutTexts, OWN_WORDS)),
  ...(await namelessControls(page)),
];
