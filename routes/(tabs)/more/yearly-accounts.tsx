export { YearlyAccountsScreen as default } from "@/features/residence/screens/YearlyAccountsScreen";
