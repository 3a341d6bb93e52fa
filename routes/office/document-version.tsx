export { DocumentVersionScreen as default } from "@/features/documents/screens/DocumentVersionScreen";
