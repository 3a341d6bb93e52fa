type LocalFile = { uri: string; name: string; type: string };

/** Puts a local file in a multipart body. */
export async function appendFile(
  form: FormData,
  field: string,
  { uri, name, type }: LocalFile,
): Promise<void> {
  // The phone's form data reads the file from its address; the browser's types don't know that form.
  const part: unknown = { uri, name, type };
  form.append(field, part as Blob);
}
