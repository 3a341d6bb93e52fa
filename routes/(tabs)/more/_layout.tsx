export { MoreStack as default } from "@/shell/stacks";
