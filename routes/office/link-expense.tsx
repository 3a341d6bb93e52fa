export { LinkExpenseScreen as default } from "@/features/upkeep/screens/LinkExpenseScreen";
