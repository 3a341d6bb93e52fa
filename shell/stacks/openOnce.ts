import type { Stack } from "expo-router";
import type { ComponentProps } from "react";

type Routing = NonNullable<ComponentProps<typeof Stack>["UNSTABLE_router"]>;

const sameValues = (one: object = {}, other: object = {}) => JSON.stringify(one) === JSON.stringify(other);

/**
 * A button pressed again before its screen is there would open a second one on top. The router has no setting for
 * that: its singular screens also take away earlier visits of the same record. This can go once it has one.
 */
export const openOnce: Routing = (router) => ({
  getStateForAction(state, action, options) {
    const shown = state.routes[state.index];
    const { name, params }: { name?: string; params?: object } = action.payload ?? {};
    const again = action.type === "PUSH" && name === shown?.name && sameValues(params, shown?.params);
    return again ? { state, affectedRouteKey: undefined } : router.getStateForAction(state, action, options);
  },
});
