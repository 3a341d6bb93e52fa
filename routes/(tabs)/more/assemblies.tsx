export { AssembliesScreen as default } from "@/features/meetings/screens/AssembliesScreen";
