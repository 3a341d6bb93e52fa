export { PrintPreviewScreen as default } from "@/features/residence/screens/PrintPreviewScreen";
