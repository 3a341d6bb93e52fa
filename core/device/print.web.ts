import type * as phone from "./print";
import { isDriven, record } from "./record";

/** Long enough for the slowest print dialog to have read the page. */
const FRAME_MS = 60_000;

export const printFile: typeof phone.printFile = async ({ uri, name }) => {
  record("printed", { name });
  if (isDriven()) return;
  const frame = document.createElement("iframe");
  frame.hidden = true;
  frame.src = uri;
  frame.onload = () => frame.contentWindow?.print();
  document.body.append(frame);
  setTimeout(() => frame.remove(), FRAME_MS);
};
