export { AssemblyPaperScreen as default } from "@/features/meetings/screens/AssemblyPaperScreen";
