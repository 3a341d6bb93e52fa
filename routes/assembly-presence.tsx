export { PresenceSheet as default } from "@/features/meetings/screens/PresenceSheet";
