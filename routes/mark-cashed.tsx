export { MarkCashedSheet as default } from "@/features/money/screens/MarkCashedSheet";
