export { DocumentScreen as default } from "@/features/documents/screens/DocumentScreen";
