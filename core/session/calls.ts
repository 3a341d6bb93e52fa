/*
 * Adds the session's paths to the types of the API: what some of them are sent, and what they
 * answer. It holds types only and does nothing at run time.
 */
import type { SignInStep } from "./moves";
import type { Tokens } from "./renew";
import type { ResidenceChoice } from "./store";

/**
 * Merges with the interfaces declared there instead of replacing them.
 */
declare module "../api/answers" {
  interface Bodies {
    "POST /auth/mobile/refresh/": { refresh_token: string };
    "POST /auth/mobile/sign-out/": { refresh_token: string };
    "POST /me/residences/switch/": { syndic_id: string };
  }
  interface Answers {
    "POST /auth/sign-in/": SignInStep;
    "POST /auth/choose-residence/": SignInStep;
    "POST /auth/second-step/": SignInStep;
    "POST /auth/add-residence/": SignInStep;
    "POST /auth/mobile/refresh/": Tokens;
    "GET /me/residences/": { results: ResidenceChoice[] };
    "POST /me/residences/": { syndic_id: string; name: string };
    "POST /me/residences/switch/": SignInStep;
  }
}
