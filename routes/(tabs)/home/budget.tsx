export { BudgetScreen as default } from "@/features/residence/screens/BudgetScreen";
