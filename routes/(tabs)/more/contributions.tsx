export { CollectionsScreen as default } from "@/features/money/screens/CollectionsScreen";
