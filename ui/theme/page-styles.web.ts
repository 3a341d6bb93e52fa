import type { ThemeColors } from "./colors";
import { metrics } from "./scale";

export const pageVariables = (colors: ThemeColors) => ({
  "--nelvo-ground": colors.background,
  "--nelvo-focus": colors.brand,
  "--nelvo-touch": colors.secondaryContainer,
  "--nelvo-touch-quiet": colors.muted,
});

/**
 * What a style object can't say. The focus ring is the accent with a line of the ground inside, so that it
 * shows on every ground and is never cut by a scrolling area. Held elements get half the ripple's colour, as
 * on the phone. A touch area at the edge must not make the page wider than the phone.
 */
export const PAGE_STYLES = `
html, body { overflow-x: clip; }
body { background: var(--nelvo-ground); overscroll-behavior: none; -webkit-tap-highlight-color: transparent; }
@media (min-width: ${metrics.contentWidth + 1}px) { body { background: var(--nelvo-touch-quiet); } }
:focus-visible { outline: 2px solid var(--nelvo-focus); outline-offset: -2px; box-shadow: inset 0 0 0 4px var(--nelvo-ground); }
input:focus-visible, textarea:focus-visible, [role="dialog"]:focus-visible { outline: none; box-shadow: none; }
[data-touch]::before { content: ""; position: absolute; inset: 0; border-radius: inherit; pointer-events: none; background: var(--nelvo-touch); opacity: 0; transition: opacity 120ms; }
[data-touch="muted"]::before { background: var(--nelvo-touch-quiet); }
[data-touch="none"]::before { content: none; }
[data-spread]::before { border-radius: 50%; }
@media (hover: hover) { [data-touch]:not([aria-disabled="true"]):hover::before { opacity: 0.25; } }
[data-touch]:not([aria-disabled="true"]):active::before { opacity: 0.5; }
[data-slop]::after { content: ""; position: absolute; inset: -4px; }
[data-fit] { field-sizing: content; height: 64px; }
[data-grows] { field-sizing: content; }
[data-slop="8"]::after { inset: -8px; }
[data-slop="14"]::after { inset: -14px; }
[data-enter="up"] { animation: nelvo-up 220ms cubic-bezier(0.2, 0, 0, 1); }
[data-enter="fade"] { animation: nelvo-fade 160ms ease-out; }
[data-pulse] { opacity: 0.55; animation: nelvo-pulse 700ms ease-in-out infinite alternate; }
@keyframes nelvo-pulse { to { opacity: 1; } }
@keyframes nelvo-up { from { transform: translateY(100%); } }
@keyframes nelvo-fade { from { opacity: 0; } }
@media (prefers-reduced-motion: reduce) { [data-enter], [data-pulse], [data-touch]::before { animation: none; transition: none; } }
`;
