export { NewCollectionScreen as default } from "@/features/money/screens/NewCollectionScreen";
