export { AssemblyFormScreen as default } from "@/features/meetings/screens/AssemblyFormScreen";
