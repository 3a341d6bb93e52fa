export { FileDocumentScreen as default } from "@/features/documents/screens/FileDocumentScreen";
