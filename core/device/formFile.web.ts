import type * as phone from "./formFile";

export const appendFile: typeof phone.appendFile = async (form, field, { uri, name, type }) => {
  const content = await (await fetch(uri)).blob();
  form.append(field, new File([content], name, { type }));
};
