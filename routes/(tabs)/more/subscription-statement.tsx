export { StatementScreen as default } from "@/features/vendor/screens/StatementScreen";
