import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useLanguage, useT } from "@/core/messages";
import { roleFormHref, useGoBack, useParams } from "@/shell/addresses";
import { useWrite } from "@/shell/kits/act";
import { ListFrame } from "@/shell/kits/list";
import { wholeList } from "@/shell/kits/list/paged";
import { type Move, MoveRow, moves } from "@/shell/kits/record/moves";
import { recordMoves } from "@/shell/kits/record/recordMoves";
import { refreshRoles } from "@/shell/refresh";
import { Row, Section } from "@/ui";
import { codesOf, setOf } from "../data/rights";
import { type SavedRole, savedRoleName, useSavedRoles } from "../data/roles";

/** The residence's own roles. A role is a template: whoever received it keeps their rights. */
export function RolesScreen() {
  const t = useT("syndics.team.roles");
  const none = useT("mobile.people")("noRoles");
  const language = useLanguage();
  const goBack = useGoBack();
  const movesOf = useRoleMoves(codesOf(useParams("codes").codes));
  const roles = wholeList(useSavedRoles());
  return (
    <ListFrame
      title={t("manageTitle")}
      closes
      list={roles}
      rows={roles.rows}
      rowsTitle={t("saved")}
      renderRow={(role) => (
        <MoveRow
          title={savedRoleName(language, role)}
          subtitle={t("count", { count: role.codes.length })}
          list={movesOf(role)}
          menuTitle={savedRoleName(language, role)}
          testID={`role-${role.id}`}
        />
      )}
      foot={
        <>
          {roles.rows.length > 0 && <Section footer={t("template")} />}
          <Section>
            <Row icon="close" title={t("close")} onPress={goBack} testID="close" />
          </Section>
        </>
      }
      firstUse={{ icon: "badge", title: none }}
      testID="roles"
    />
  );
}

/** `codes`: the rights ticked in the form from which the roles were opened. */
function useRoleMoves(codes: readonly string[]): (role: SavedRole) => Move[] {
  const t = useT("syndics.team.roles");
  const words = useT("mobile.people");
  const language = useLanguage();
  const router = useRouter();
  const write = useWrite(refreshRoles, words);
  const replace = (id: string) =>
    write.send({
      of: id,
      call: () =>
        api.patch("/team/roles/{role_id}/", {
          path: { role_id: id },
          body: { codes: setOf(codes) },
          needs: "name",
        }),
      done: ({ name }) => t("replaced", { name }),
    });
  return (role) => {
    const record = recordMoves(write, { of: role.id, row: role });
    const differs = setOf(role.codes).join() !== setOf(codes).join();
    return moves(
      codes.length > 0 &&
        differs && { key: "replace", icon: "retry", label: t("replace"), run: () => void replace(role.id) },
      record.edit(t("rename"), () => router.push(roleFormHref({ id: role.id }))),
      record.remove(words("roleDelete"), {
        title: t("deleteLabel", { name: savedRoleName(language, role) }),
        body: t("template"),
        call: () => api.delete("/team/roles/{role_id}/", { path: { role_id: role.id } }),
        done: words("roleDeleted"),
      }),
    );
  };
}
