export { RequestsScreen as default } from "@/features/vendor/screens/RequestsScreen";
