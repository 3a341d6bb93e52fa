export { NotBuilt as default } from "@/shell/NotBuilt";
