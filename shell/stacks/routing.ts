import { isActionHandled, type Stack } from "expo-router";
import type { ComponentProps } from "react";

type Routing = NonNullable<ComponentProps<typeof Stack>["UNSTABLE_router"]>;

const sameValues = (one: object = {}, other: object = {}) => JSON.stringify(one) === JSON.stringify(other);

/**
 * A button pressed again before its screen is there would open a second one on top. The router has no setting for
 * that: its singular screens also take away earlier visits of the same record. This can go once it has one.
 *
 * A link that another app opens comes as a navigation. The router would give it to a screen of that name that is there: a
 * form would go on with another record, under what was typed. It opens on top.
 */
export const openOnce: Routing = (router) => ({
  getStateForAction(state, action, options) {
    const { name, params = {} }: { name?: string; params?: object } = action.payload ?? {};
    const isSame = (route?: { name: string; params?: object }) =>
      name === route?.name && sameValues(params, route?.params);
    const shown = state.routes[state.index];
    if (action.type === "PUSH" && isSame(shown)) return { state, affectedRouteKey: undefined };
    // What leads on into a stack is for that stack to open.
    const isLink = action.type === "NAVIGATE" && name !== "index" && !("screen" in params);
    const isTaken = state.routes.some((route) => route.name === name && !isSame(route));
    const opens = isLink && isTaken && !isSame(shown);
    return router.getStateForAction(state, opens ? { ...action, type: "PUSH" } : action, options);
  },
});

/**
 * How a tab's stack grows. Its first screen has none below it. A screen that another tab opens stands alone: the way
 * back then leads to where the user was, not through what was left here. The router hands such an opening on as a
 * navigation without a target, and would even give it to a screen that still shows another record.
 */
export const tabRouting: Routing = (router) => ({
  getStateForAction(state, action, options) {
    const { pop }: { pop?: boolean } = action.payload ?? {};
    const visit = action.type === "NAVIGATE" && !action.target && !pop;
    const result = visit
      ? router.getStateForAction(state, { ...action, type: "PUSH" }, options)
      : (openOnce(router).getStateForAction ?? router.getStateForAction)(state, action, options);
    if (!isActionHandled(result)) return result;
    const shown = result.state.routes[result.state.index];
    if (!shown || result.state.index === 0 || !(visit || shown.name === "index")) return result;
    return { ...result, state: { ...result.state, index: 0, routes: [shown] } };
  },
});
