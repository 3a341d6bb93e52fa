export { WorkersScreen as default } from "@/features/expenses/screens/WorkersScreen";
