export { MoreStack as default, tabSettings as unstable_settings } from "@/shell/stacks";
