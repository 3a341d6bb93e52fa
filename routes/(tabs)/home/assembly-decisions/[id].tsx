export { DecisionsScreen as default } from "@/features/meetings/screens/DecisionsScreen";
