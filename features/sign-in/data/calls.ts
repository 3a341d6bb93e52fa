/*
 * Declares the request bodies of the sign-in calls by merging them into the shared `Bodies`
 * interface, where each key joins method and path.
 */
import type { ResidenceBody } from "./residenceForm";
import type { Challenge, CodeEntry } from "./steps";

declare module "@/core/api/answers" {
  interface Bodies {
    "POST /auth/choose-residence/": Challenge & { syndic_id: string };
    "POST /auth/second-step/": Challenge & CodeEntry;
    "POST /auth/choose-password/": { new_password: string };
    "POST /auth/password-reset/": { email: string };
    "POST /auth/add-residence/": Challenge & ResidenceBody;
    "POST /me/residences/": ResidenceBody;
  }
}
