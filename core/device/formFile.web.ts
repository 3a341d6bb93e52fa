import type * as phone from "./formFile";

export const appendFile: typeof phone.appendFile = async (form, field, { uri, name, type }) => {
  const content = await (await fetch(uri)).blob();
  // As phones send it: a server has one way of reading names.
  form.append(field, new File([content], encodeURIComponent(name), { type }));
};
