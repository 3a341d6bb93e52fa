export { PapersScreen as default } from "@/features/meetings/screens/PapersScreen";
