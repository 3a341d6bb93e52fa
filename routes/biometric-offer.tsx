export { BiometricOffer as default } from "@/shell/gate/BiometricOffer";
