import { on } from "../server/calls";
import { readReason } from "../server/fields";
import { cancellable } from "../server/lists";
import { cancelOwnerRefund, ownerRefundsOf } from "../world/givenBack";

on("POST", "/refunds/{refund_id}/cancel/", "payments.correct", (call) => {
  cancelOwnerRefund(cancellable(ownerRefundsOf(call.world), call.path.refund_id), readReason(call));
});
