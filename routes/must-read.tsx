export { MustReadRoute as default } from "@/features/vendor/screens/MustReadScreen";
