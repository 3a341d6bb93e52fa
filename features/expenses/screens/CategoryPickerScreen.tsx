/*
 * Lets the user choose one expense category for a form that is open underneath. The choice isn't
 * returned through the address: it is announced under the key "category", and then the screen goes
 * back. The choices come as one complete list without pages, shown as a single section.
 */
import { useT } from "@/core/messages";
import { useGoBack } from "@/shell/addresses";
import { tellPicked } from "@/shell/kits/form/picks";
import { ListFrame } from "@/shell/kits/list";
import { wholeList } from "@/shell/kits/list/paged";
import { Row } from "@/ui";
import { useCategoryChoices } from "../data/payeePicks";

export function CategoryPickerScreen() {
  const t = useT("mobile.categoryPicker");
  const goBack = useGoBack();
  const list = wholeList(useCategoryChoices());
  return (
    <ListFrame
      title={t("title")}
      list={list}
      sections={[{ key: "choices", data: list.rows }]}
      renderRow={({ id, name }) => (
        <Row
          title={name}
          onPress={() => {
            // Only the id and the name are passed on. The pick is told before leaving, so that the
            // form has it when it is back in view.
            tellPicked("category", { id, name });
            goBack();
          }}
          testID={`pick-${id}`}
        />
      )}
      firstUse={{ icon: "expense", title: t("none"), body: t("noneBody") }}
      testID="category-picker"
    />
  );
}
