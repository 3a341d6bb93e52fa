export { PotScreen as default } from "@/features/money/screens/PotScreen";
