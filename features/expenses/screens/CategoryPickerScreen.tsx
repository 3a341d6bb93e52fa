import { useT } from "@/core/messages";
import { useGoBack } from "@/shell/addresses";
import { usePickedPayeeOrCategory } from "@/shell/kits/form/picks";
import { ListFrame } from "@/shell/kits/list";
import { wholeList } from "@/shell/kits/list/paged";
import { Row } from "@/ui";
import { useCategoryChoices } from "../data/payeePicks";

export function CategoryPickerScreen() {
  const t = useT("mobile.categoryPicker");
  const goBack = useGoBack();
  const pickCategory = usePickedPayeeOrCategory((state) => state.pickCategory);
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
            pickCategory({ id, name });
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
