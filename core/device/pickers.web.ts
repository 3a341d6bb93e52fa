/*
 * Opens the browser's file dialog through an input that never joins the page, and gives the chosen
 * file an object URL.
 */
import type * as phone from "./pickers";

function pick(accept: string, capture?: string): Promise<File | null> {
  const input = document.createElement("input");
  input.type = "file";
  input.accept = accept;
  if (capture) input.setAttribute("capture", capture);
  return new Promise((resolve) => {
    input.onchange = () => resolve(input.files?.[0] ?? null);
    // Without this, closing the dialog would leave the promise pending for good.
    input.oncancel = () => resolve(null);
    input.click();
  });
}

export const pickDocument: typeof phone.pickDocument = async (types) => {
  const file = await pick(types.join());
  // A null from pick passes straight through as the answer for no choice.
  return file && { uri: URL.createObjectURL(file), name: file.name, type: file.type };
};

export const pickImage: typeof phone.pickImage = async (from) => {
  const file = await pick("image/*", from === "camera" ? "environment" : undefined);
  return file && { uri: URL.createObjectURL(file), mimeType: file.type };
};
