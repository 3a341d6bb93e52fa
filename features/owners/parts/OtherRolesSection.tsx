/*
 * Lists the roles a person already holds in the residence and offers to add further ones. The
 * section reads the roles and works out the choices, then hands each to its own row component.
 * Held roles open their record, or the board's page, if the user's rights allow it, while the add
 * row opens a menu that leads to a form. With no role, no failure and no choice, nothing is drawn.
 */
import { type Href, useRouter } from "expo-router";
import { isGone } from "@/core/api";
import { inList, useLanguage, useT } from "@/core/messages";
import {
  newMandateFromHref,
  newStaffFromHref,
  newWorkerFromHref,
  ownerOfUnitHref,
  type PersonRef,
  placeHref,
  staffHref,
  useUnitRecords,
  workerHref,
} from "@/shell/addresses";
import { FailedRow } from "@/shell/kits/read";
import { useCan, useMe } from "@/shell/me";
import type { PermissionCode } from "@/shell/permissions";
import { Row, Section, showMenu } from "@/ui";
import { type AddedRole, addChoices, namedIn, type PersonRoles } from "../data/people";
import { usePersonRoles } from "../data/peopleReads";

type Props = { person: PersonRef };

/** What the person of a record is elsewhere in the residence, and what else they may become. */
export function OtherRolesSection({ person }: Props) {
  const t = useT("syndics.people.otherRoles");
  const can = useCan();
  const { data: me } = useMe();
  const { data: roles, error, refetch } = usePersonRoles(person);
  // Until the user's own data has arrived, the session counts as an ordinary one, because only an
  // explicit true passes as support.
  const choices = addChoices(person.kind, can, me?.is_support_session === true);
  // An answer with four empty lists is not known, so the footer stays away; a single entry in one
  // of them is enough.
  const known = !!roles && Object.values(roles).some((list) => list.length > 0);
  // Roles that were read earlier stay on screen when a new read fails, and an error that means the
  // record is gone shows no failed row.
  const failed = !roles && !!error && !isGone(error);
  // This also covers loading: a user who may add nothing sees no empty section while the roles are
  // on their way.
  if (!known && !failed && !choices.length) return null;
  return (
    <Section title={t("title")} footer={known ? t("description") : undefined}>
      {roles && <RoleRows roles={roles} />}
      {failed && <FailedRow error={error} onRetry={() => void refetch()} />}
      {choices.length > 0 && <AddRoleRow choices={choices} person={person} />}
    </Section>
  );
}

function RoleRows({ roles: { owners, staff, board, workers } }: { roles: PersonRoles }) {
  const t = useT("syndics.people.otherRoles");
  const language = useLanguage();
  const router = useRouter();
  const { openOwner } = useUnitRecords();
  const can = useCan();
  /** Who may not see the record reads that there is one, and gets no further. */
  const press = (right: PermissionCode, open: () => void) => (can(right) ? open : undefined);
  return (
    <>
      {owners.map(({ id, units }) => (
        <Row
          key={`owner-${id}`}
          icon="owners"
          title={units.length ? t("ownerOf", { units: inList(...units) }) : t("ownerNoUnit")}
          onPress={press("owners.see", () => openOwner(id))}
          testID={`role-owner-${id}`}
        />
      ))}
      {staff.map(({ id, is_active }) => (
        <Row
          key={`staff-${id}`}
          icon="badge"
          title={t("staff")}
          value={is_active ? undefined : t("staffOff")}
          ltrValue={false}
          onPress={press("team.see", () => router.push(staffHref(id)))}
          testID={`role-staff-${id}`}
        />
      ))}
      {board.map(({ id, position }) => (
        <Row
          key={`board-${id}`}
          icon="people"
          title={t("board", { position: namedIn(language, position) })}
          onPress={press("board.see", () => router.push(placeHref("more", "board")))}
          testID={`role-board-${id}`}
        />
      ))}
      {workers.map(({ id, job, is_current }) => (
        <Row
          key={`worker-${id}`}
          icon="worker"
          title={t("worker", { job: namedIn(language, job) })}
          value={is_current ? undefined : t("workerArchived")}
          ltrValue={false}
          onPress={press("payees.see", () => router.push(workerHref(id)))}
          testID={`role-worker-${id}`}
        />
      ))}
    </>
  );
}

function AddRoleRow({ choices, person }: Props & { choices: readonly AddedRole[] }) {
  const t = useT("syndics.people.addRole");
  const cancel = useT("mobile.actions")("cancel");
  const router = useRouter();
  // Typing this by role makes the compiler ask for a form whenever a role is added. All addresses
  // are built from the same person, though only those among the choices reach the menu.
  const forms: Record<AddedRole, Href> = {
    owner: ownerOfUnitHref(person),
    board: newMandateFromHref(person),
    staff: newStaffFromHref(person),
    worker: newWorkerFromHref(person),
  };
  const options = choices.map((role) => ({ label: t(role), run: () => router.push(forms[role]) }));
  return (
    <Row
      icon="add"
      title={t("button")}
      onPress={() => showMenu(t("button"), options, cancel)}
      testID="add-role"
    />
  );
}
