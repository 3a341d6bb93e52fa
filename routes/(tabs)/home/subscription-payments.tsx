export { NelvoPaymentsScreen as default } from "@/features/vendor/screens/NelvoPaymentsScreen";
