import { on } from "../server/calls";
import { pastDay, read, required } from "../server/fields";
import { remember } from "../server/history";
import { byName, found, itemIn, paged } from "../server/lists";
import { check } from "../server/refusal";
import { workersOf } from "../world/workers";
import { today } from "../world/world";

on("GET", "/workers/", "payees.see", ({ world, query }) => {
  const current = query.flag("current");
  const workers = workersOf(world).filter(({ endedOn }) => current === undefined || !endedOn === current);
  const rows = found(query, workers, { orders: byName, search: ({ name, job }) => `${name} ${job.name}` });
  return paged(query, rows, ({ id, name, job }) => ({ id, name, job: { name: job.name } }));
});

on("GET", "/workers/{worker_id}/", "payees.see", ({ world, path }) => {
  const { id, name, phone, job, endedOn } = itemIn(workersOf(world), path.worker_id);
  return { id, name, phone, phone_secondary: null, job: { name: job.name }, is_current: !endedOn };
});

on("POST", "/workers/{worker_id}/end/", "payees.change", (call) => {
  const { world, path, body } = call;
  const worker = itemIn(workersOf(world), path.worker_id);
  const { ended_on: endedOn } = read(body, { ended_on: required(pastDay(today(world))) });
  check({
    ended_on: worker.startedOn &&
      endedOn < worker.startedOn && {
        fr: "Ce jour est avant le début du travail.",
        ar: "هذا اليوم قبل بداية العمل.",
      },
  });
  worker.endedOn = endedOn;
  remember(call, `workers ${worker.id}`, { fr: "Fin du travail", ar: "نهاية العمل" });
});
