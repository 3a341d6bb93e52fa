/*
 * Checks the faults of a worker's draft and how the choice of employer decides between a salary
 * and a company in the body.
 */
import { wrongFields } from "@/shell/kits/form/draft";
import { emptyWorker, RESIDENCE, withEmployer, workerBody, workerIssues } from "./workerDraft";

/**
 * A space between thousands and a decimal comma are accepted: this becomes "3200.50".
 */
const guard = { ...emptyWorker(), name: "Lahcen Oubella", job: "job-1", salary: "3 200,5" };

// Zero, negative and unreadable salaries are all faults, but a worker sent by a company needs
// none.
test.each([
  [guard, []],
  [emptyWorker(), ["name", "job", "salary"]],
  [{ ...guard, salary: "0,00" }, ["salary"]],
  [{ ...guard, salary: "-5" }, ["salary"]],
  [{ ...guard, salary: "beaucoup" }, ["salary"]],
  [withEmployer(guard, "payee-2"), []],
])("%j has the faults %j", (draft, faults) => {
  expect(wrongFields(workerIssues(draft, String))).toEqual(faults);
});

test("who is sent by a company has no salary, also after a change of mind", () => {
  expect(workerBody(guard)).toMatchObject({
    employer: "RESIDENCE",
    company_id: null,
    monthly_salary: "3200.50",
    building_id: null,
  });
  const sent = withEmployer(guard, "payee-2");
  expect(workerBody(sent)).toMatchObject({
    employer: "COMPANY",
    company_id: "payee-2",
    monthly_salary: null,
  });
  // withEmployer emptied the salary on the way to the company, so going back to the residence does
  // not restore it.
  expect(wrongFields(workerIssues(withEmployer(sent, RESIDENCE), String))).toEqual(["salary"]);
});
