export { RequestScreen as default } from "@/features/vendor/screens/RequestScreen";
