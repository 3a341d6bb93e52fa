export { DocumentRemoveSheet as default } from "@/features/documents/screens/DocumentRemoveSheet";
