export { DeliverySheet as default } from "@/features/meetings/screens/DeliverySheet";
