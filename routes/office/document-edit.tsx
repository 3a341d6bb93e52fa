export { DocumentEditScreen as default } from "@/features/documents/screens/DocumentEditScreen";
