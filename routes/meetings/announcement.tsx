export { AnnouncementFormScreen as default } from "@/features/meetings/screens/AnnouncementFormScreen";
