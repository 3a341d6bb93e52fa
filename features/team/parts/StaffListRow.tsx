/*
 * Shows a member as one row of the team list and lends two pieces to other places: the avatar, and
 * the words for where somebody works. The row puts role and buildings in its subtitle and the
 * state at its end, and a press opens the member's page.
 */
import { useRouter } from "expo-router";
import { inLine, inList, useT } from "@/core/messages";
import { staffHref } from "@/shell/addresses";
import { photoAllowed } from "@/shell/files";
import { Avatar, Row, type TextTone } from "@/ui";
import type { StaffMember, StaffStatus } from "../data/staff";

/**
 * States not named here, such as SWITCHED_OFF, fall back to the secondary tone in statusTone, so a
 * new state needs no entry to be drawn.
 */
const TONES: Partial<Record<StaffStatus, TextTone>> = { ACTIVE: "success", WAITING_FIRST_SIGN_IN: "brand" };

const statusTone = (status: StaffStatus): TextTone => TONES[status] ?? "secondary";

export function StaffAvatar({ staff, size }: { staff: StaffMember; size: number }) {
  const { display_name: name, photo_url: photo, avatar_key: key } = staff;
  // An address that photoAllowed turns down is passed on as null, leaving the avatar with the name
  // and key.
  return <Avatar name={name} photo={photoAllowed(photo) ? photo : null} avatarKey={key} size={size} />;
}

/** Where somebody works, in words. */
export function useBuildingsText(): (
  staff: Pick<StaffMember, "is_syndic_admin" | "all_buildings" | "buildings">,
) => string {
  const t = useT("syndics.team.buildings");
  // Being admin or having all buildings wins over the list, whatever buildings holds.
  return ({ is_syndic_admin, all_buildings, buildings }) =>
    is_syndic_admin || all_buildings ? t("all") : inList(...buildings.map(({ name }) => name));
}

type Props = {
  staff: StaffMember;
  /** Nothing while the roles are read. */
  role?: string;
};

/** A member of the team: what they may do, where, and whether they have come in yet. */
export function StaffListRow({ staff, role }: Props) {
  const t = useT("syndics.team");
  const router = useRouter();
  const buildings = useBuildingsText();
  const { id, display_name, is_syndic_admin, permissions, status } = staff;
  return (
    <Row
      leading={<StaffAvatar staff={staff} size={40} />}
      title={display_name}
      subtitle={inLine(
        is_syndic_admin ? t("admin") : inLine(role, t("list.ticked", { count: permissions.length })),
        buildings(staff),
      )}
      value={t(`status.${status}`)}
      valueTone={statusTone(status)}
      ltrValue={false}
      onPress={() => router.push(staffHref(id))}
      testID={`staff-${id}`}
    />
  );
}
