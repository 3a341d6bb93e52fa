import { useT } from "@/core/messages";
import { Button } from "@/ui";
import { useGoBack } from "../../addresses";
import { SheetFrame } from "../../frames";

/** In place of a sheet whose address asks for something that it doesn't do: it must not do something else. */
export function UnknownSheet() {
  const t = useT("mobile.states");
  return (
    <SheetFrame
      title={t("notFound")}
      foot={<Button label={t("back")} onPress={useGoBack()} testID="back" />}
      testID="unknown-sheet"
    />
  );
}
