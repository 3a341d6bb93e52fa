export { memory } from "./memory";
export { type SignInStep, signOut, startSession, switchResidence, takeSignInStep } from "./moves";
export { queryClient, REFETCH_AFTER_BACKGROUND_SECONDS } from "./queryClient";
export { createRenewer, inSession } from "./renew";
export { type ResidenceChoice, type SessionStatus, useSession } from "./store";
export { secureVault } from "./vault";
