export { NextVisitSheet as default } from "@/features/upkeep/screens/NextVisitSheet";
