/*
 * Holds the sweep to small pages whose faults are known beforehand. The first test loads one
 * snippet after another and compares what faultsOf returns with the single fault named beside it,
 * or with an empty list where the layout is allowed. The second does the same with unseenOn, on a
 * low screen whose foot lies under a fixed bar. The pages are written here in full, so what is
 * expected can be worked out from their sizes.
 */
import { expect, test } from "@playwright/test";
import { faultsOf, unseenOn } from "../tools/lib/faults.mjs";

/** A phone's page, 320 wide, that hides what reaches over its edge. */
const inPage = (content: string) => `
  <body style="margin: 0; width: 320px; font: 16px/24px sans-serif; overflow-x: clip">
    <div id="root" style="position: relative; height: 500px; overflow: hidden">${content}</div>
  </body>`;

/**
 * At left 290 the icon ends at 314, inside the page's 320; at left 310 it ends at 334 and is cut.
 */
const icon = (at: string) =>
  `<span aria-hidden="true" style="position: absolute; ${at}; width: 24px; font-family: MaterialSymbolsRounded">x</span>`;
const line = "width: 90px; overflow: hidden; white-space: nowrap; text-overflow: ellipsis";
const lines =
  "width: 90px; display: -webkit-box; -webkit-box-orient: vertical; -webkit-line-clamp: 2; overflow: hidden";

/**
 * Each case has its name, its content and the one fault expected, null for none. The fault is
 * compared as a whole text: the long sentence cut after two lines is expected with its first 60
 * characters, up to "choisissez".
 */
const FAULTS: [string, string, string | null][] = [
  ["an icon in sight", icon("left: 290px"), null],
  ["an icon over the edge", icon("left: 310px"), "icon out of sight:"],
  ["an icon beneath another screen", `<div aria-hidden="true">${icon("left: 310px")}</div>`, null],
  [
    "a control that scrolls into sight",
    `<div style="overflow-x: auto"><button style="margin-left: 400px">OK</button></div>`,
    null,
  ],
  [
    "a control over the edge",
    `<button aria-label="OK" style="position: absolute; left: 300px; width: 48px"></button>`,
    "control out of sight:",
  ],
  ["a name that ends in …", `<p style="${line}">Abderrahmane Benchekroun</p>`, null],
  ["own words that fit", `<p style="${line}">Enregistrer</p>`, null],
  [
    "own words that end in …",
    `<p style="${line}">Attendez la fin de l’envoi des fichiers.</p>`,
    'shortened: "Attendez la fin de l’envoi des fichiers."',
  ],
  [
    "own words cut after two lines",
    `<p style="${lines}">Le fichier n’a pas pu être récupéré. Réessayez ou choisissez-en un autre.</p>`,
    'shortened: "Le fichier n’a pas pu être récupéré. Réessayez ou choisissez"',
  ],
  [
    "a title of two lines that the phone's header can't hold",
    `<h1 data-testid="header-title" style="height: 60px">Paiement</h1>`,
    'too high for the header: "Paiement" (in header-title)',
  ],
  [
    "a field's label over its text",
    `<div><p dir="auto" style="margin: 0">24 décembre</p><div style="position: absolute; top: 0"><b data-testid="field-label">Reçu le</b></div></div>`,
    'covered by its label: "24 décembre"',
  ],
  [
    "rows still being read",
    `<p aria-hidden="true"><span data-pulse>–</span></p>`,
    "still shows placeholders",
  ],
  ["a name cut after two lines", `<p style="${lines}">Abderrahmane Benchekroun El Idrissi Alaoui</p>`, null],
];

test("the sweep finds what is cut or out of sight, and lets pass what may be", async ({ page }) => {
  for (const [what, content, fault] of FAULTS) {
    // Replaces the whole document, so nothing left from the case before can turn up in this one.
    await page.setContent(inPage(content));
    expect(await faultsOf(page), what).toEqual(fault ? [fault] : []);
  }
});

const button = (name: string, height: number) =>
  `<button data-testid="row-${name}" style="display: block; height: ${height}px">${name}</button>`;
const space = (height: number) => `<div style="height: ${height}px"></div>`;

test("the sweep finds what a first screenful lacks", async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 200 });
  const bar = `<div style="position: fixed; inset: 150px 0 0; background: white"></div>`;
  const rows = { named: "row-", least: 2 };
  // The bar covers everything from 150 down, and the body's usual margin adds 8 on top. In the
  // second case "Entrer" runs from 68 to 124 and is whole, while "Oublié" runs from 124 to 172 and
  // is cut, so one row counts. In the third "Entrer" already runs from 118 to 174, and none does.
  // The first has two whole rows, which is enough for `least`.
  for (const [content, unseen, missing] of [
    [button("Entrer", 56) + button("Oublié", 48) + space(50) + button("Plus", 48), [], []],
    [space(60) + button("Entrer", 56) + button("Oublié", 48), ["Oublié"], [1]],
    [space(110) + button("Entrer", 56) + button("Oublié", 48), ["Entrer", "Oublié"], [0]],
  ] as const) {
    await page.setContent(content + bar);
    expect(await unseenOn(page)).toEqual(unseen.map((name) => `below the first screenful: "${name}"`));
    expect(await unseenOn(page, rows)).toEqual(
      missing.map((whole) => `the first screenful shows ${whole} of row-, not 2`),
    );
  }
});
