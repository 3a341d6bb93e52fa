export { TrashScreen as default } from "@/features/documents/screens/TrashScreen";
