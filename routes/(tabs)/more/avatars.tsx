export { AvatarsScreen as default } from "@/features/team/screens/AvatarsScreen";
