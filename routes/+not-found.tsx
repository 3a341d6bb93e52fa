export { NotFound as default } from "@/shell/gate/NotFound";
