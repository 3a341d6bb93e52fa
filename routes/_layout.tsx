export { RootLayout as default } from "@/shell/gate/RootLayout";
