export { OwnerLookupSheet as default } from "@/features/owners/screens/OwnerLookupSheet";
