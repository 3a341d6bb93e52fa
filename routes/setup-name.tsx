export { NameSheet as default } from "@/features/residence/screens/NameSheet";
