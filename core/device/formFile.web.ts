import type * as phone from "./formFile";

export const appendFile: typeof phone.appendFile = async (form, field, { uri, name, type }) => {
  const content = await (await fetch(uri)).blob();
  // As a phone sends it: the demonstration residence then keeps the names that the real server gets.
  form.append(field, new File([content], encodeURIComponent(name), { type }));
};
