export { ReportsScreen as default } from "@/features/residence/screens/ReportsScreen";
