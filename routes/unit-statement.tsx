export { StatementSheet as default } from "@/features/units/screens/StatementSheet";
