import { runInThisContext } from "node:vm";

/** What moves the clock of whoever runs it: of this server, or of a page. The time runs on from there. */
const ahead = (by: number) => `{
  const Real = Date;
  globalThis.Date = class Date extends Real {
    constructor(...at) { super(...(at.length ? at : [Real.now() + ${by}])); }
    static now() { return Real.now() + ${by}; }
  };
}`;

/** `NELVO_DAY=2027-01-04`: the morning of that day, or an instant of it. */
function wanted(day: string): number {
  const at = Date.parse(day.includes("T") ? day : `${day}T09:00:00Z`);
  if (Number.isNaN(at)) throw new Error(`NELVO_DAY is a day such as 2027-01-04, not ${day}.`);
  return at;
}

const { NELVO_DAY: day } = process.env;

/** Puts a page on the day on which the residence lives. */
export const clockOfPage = day ? ahead(wanted(day) - Date.now()) : "";

/** The whole server lives on `NELVO_DAY`, where there is one. */
export const startDay = () => runInThisContext(clockOfPage);
