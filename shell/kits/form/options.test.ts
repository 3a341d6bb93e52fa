/*
 * Pins how `choicesWith` merges extras by id: appended after the list, skipped when null or
 * already listed.
 */
import { choicesWith } from "./options";

test("what was just made is offered once, also after the list has it", () => {
  const made = { id: "job-9", name: "Portier" };
  const listed = [{ id: "job-1", name: "Gardien" }];
  expect(choicesWith(listed, null, made)).toEqual([...listed, made]);
  expect(choicesWith([...listed, made], made)).toEqual([...listed, made]);
});
