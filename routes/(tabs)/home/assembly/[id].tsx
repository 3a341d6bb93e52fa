export { AssemblyScreen as default } from "@/features/meetings/screens/AssemblyScreen";
