export { NewsMessageScreen as default } from "@/features/vendor/screens/NewsMessageScreen";
