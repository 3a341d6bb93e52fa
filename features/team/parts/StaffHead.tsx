/*
 * Draws the head of a staff member's page: picture, names, and one line that joins what they are
 * with their state. The member and the permission to change arrive as props from the parent. Below
 * them stand up to two buttons, each pushing the address of a form with the member's id, so the
 * editing happens on those screens and not here.
 */
import { useRouter } from "expo-router";
import { View } from "react-native";
import { inLine, useT } from "@/core/messages";
import { officeFormHref } from "@/shell/addresses";
import { MoveButtons, moves } from "@/shell/kits/record/moves";
import { metrics, spacing, Text } from "@/ui";
import { useRoleLabel } from "../data/roles";
import type { StaffMember } from "../data/staff";
import { StaffAvatar } from "./StaffListRow";

/** Picture, names, role and state, with what can be changed first. */
export function StaffHead({ staff, mayChange }: { staff: StaffMember; mayChange: boolean }) {
  const t = useT("syndics.team");
  const router = useRouter();
  const role = useRoleLabel(t("roles.custom"));
  // The second name line shows whichever name display_name does not: when it equals name, name_ar
  // follows, otherwise name does. An empty name_ar leaves the line out.
  const { id, display_name, name, name_ar, is_syndic_admin, status } = staff;
  return (
    <>
      <View style={HEAD}>
        <StaffAvatar staff={staff} size={80} />
        <Text variant="title" align="center" accessibilityRole="header">
          {display_name}
        </Text>
        {!!name_ar && <Text align="center">{display_name === name ? name_ar : name}</Text>}
        <Text variant="subhead" tone="secondary" align="center" testID="staff-state">
          {inLine(is_syndic_admin ? t("admin") : role(staff), t(`status.${status}`))}
        </Text>
      </View>
      <MoveButtons
        list={moves(
          mayChange && {
            key: "edit",
            icon: "edit",
            label: t("member.editContact"),
            run: () => router.push(officeFormHref("staff-edit", { id })),
          },
          mayChange && {
            key: "access",
            icon: "badge",
            label: t("list.rights"),
            run: () => router.push(officeFormHref("access", { id })),
          },
        )}
      />
    </>
  );
}

/**
 * Fixed values, so the style is built once and shared by each render.
 */
const HEAD = {
  alignItems: "center",
  gap: spacing.xs,
  paddingHorizontal: metrics.screenMargin,
  paddingVertical: spacing.md,
} as const;
