export { OpeningScreen as default } from "@/features/money/screens/OpeningScreen";
