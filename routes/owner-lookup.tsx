export { OwnerLookupSheet as default } from "@/features/units/screens/OwnerLookupSheet";
