export { BoardPaperScreen as default } from "@/features/meetings/screens/BoardPaperScreen";
