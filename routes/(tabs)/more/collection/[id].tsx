export { CollectionScreen as default } from "@/features/money/screens/CollectionScreen";
