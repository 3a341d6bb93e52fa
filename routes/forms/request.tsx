export { NewRequestScreen as default } from "@/features/vendor/screens/NewRequestScreen";
