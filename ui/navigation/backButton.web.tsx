import { HeaderBackButton } from "expo-router/react-navigation";
import type * as phone from "./backButton";

/** The router's own button, which would be named in English. */
export const backButton: typeof phone.backButton = (label) => (props) =>
  props.canGoBack ? <HeaderBackButton {...props} accessibilityLabel={label} /> : null;
