export { IdentityScreen as default } from "@/features/team/screens/IdentityScreen";
