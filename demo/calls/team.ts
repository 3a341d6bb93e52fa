import { on } from "../server/calls";
import { itemIn } from "../server/lists";
import { staffOf } from "../world/staff";

on("GET", "/team/{staff_id}/", "team.see", ({ world, path }) => {
  const { id, name, nameAr, phone } = itemIn(staffOf(world), path.staff_id);
  return { id, name, name_ar: nameAr, phone, second_phone: null, email: null };
});
