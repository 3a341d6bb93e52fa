export { DecisionSheet as default } from "@/features/meetings/screens/DecisionSheet";
