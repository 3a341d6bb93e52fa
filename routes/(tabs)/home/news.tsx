export { NewsScreen as default } from "@/features/vendor/screens/NewsScreen";
