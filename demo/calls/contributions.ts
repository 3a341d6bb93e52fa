import { type Call, on } from "../server/calls";
import { itemIn } from "../server/lists";
import { visibleMoney } from "../server/sight";
import { cancelMoney, cashMoney } from "./handover";

const contributionIn = (call: Call<"{contribution_id}">) =>
  itemIn(
    visibleMoney(call).filter(({ collection }) => collection),
    call.path.contribution_id,
  );

on("POST", "/contributions/{contribution_id}/cancel/", "contributions.correct", (call) => {
  cancelMoney(call, contributionIn(call));
});

on("POST", "/contributions/{contribution_id}/mark-cashed/", "contributions.record", (call) => {
  cashMoney(call, contributionIn(call));
});
