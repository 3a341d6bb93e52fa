export { BoardScreen as default } from "@/features/meetings/screens/BoardScreen";
