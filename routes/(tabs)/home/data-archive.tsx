export { ArchiveScreen as default } from "@/features/vendor/screens/ArchiveScreen";
