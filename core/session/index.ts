export { memory } from "./memory";
export { type SignInStep, signOut, startSession, takeSignInStep } from "./moves";
export { usePause } from "./pause";
export { queryClient, REFETCH_AFTER_BACKGROUND_SECONDS } from "./queryClient";
export { inSession } from "./renew";
export { useScreens } from "./screens";
export { type ResidenceChoice, type SessionStatus, useSession } from "./store";
export { switchResidence } from "./switchResidence";
