/*
 * Lists the team with a summary, and reads one member. Both calls give members the shape of
 * staffRecord; nothing is written.
 */
import { on } from "../server/calls";
import { byName, found, itemIn, paged } from "../server/lists";
import { staffRecord, statusOf } from "../server/staff";
import { staffOf } from "../world/staff";

on("GET", "/team/", "team.see", (call) => {
  const { query, world } = call;
  const all = staffOf(world);
  const [status, withAll] = [query.text("status"), query.flag("include_switched_off")];
  // A status asked for decides alone, and include_switched_off then has no effect. Without one,
  // switched-off members are hidden unless the flag is set.
  const shown = all.filter((staff) => (status ? statusOf(staff) === status : staff.isActive || withAll));
  // Counts run over the whole team, so the summary stays the same whatever the filters or search.
  const count = (wanted: string) => all.filter((staff) => statusOf(staff) === wanted).length;
  const rows = found(query, shown, {
    search: ({ name, nameAr, email, phone }) => [name, nameAr, email, phone],
    orders: byName,
  });
  return {
    ...paged(query, rows, (staff) => staffRecord(call, staff)),
    summary: {
      not_switched_off: all.length - count("SWITCHED_OFF"),
      by_status: {
        waiting_first_sign_in: count("WAITING_FIRST_SIGN_IN"),
        switched_off: count("SWITCHED_OFF"),
        all: all.length,
      },
    },
  };
});

on("GET", "/team/{staff_id}/", "team.see", (call) =>
  staffRecord(call, itemIn(staffOf(call.world), call.path.staff_id)),
);
