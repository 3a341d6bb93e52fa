import { useT } from "@/core/messages";
import { usePaperMenu } from "@/shell/files";
import { type OwnerRefund, refundPaper } from "../data/refunds";

/** The paper that the owner signs, to share or print in either language. */
export function useRefundPaper() {
  const t = useT("mobile.corrections.refunds");
  const { busy, open } = usePaperMenu(useT("mobile.corrections.paper"));
  return {
    busy: busy !== null,
    open: ({ id, unit }: OwnerRefund) =>
      open({
        menu: t("paper"),
        title: t("paperTitle", { reference: unit.reference }),
        source: (language) => refundPaper(id, language),
      }),
  };
}
