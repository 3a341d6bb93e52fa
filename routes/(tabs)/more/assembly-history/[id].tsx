export { AssemblyHistoryScreen as default } from "@/features/meetings/screens/AssemblyHistoryScreen";
