/*
 * Runs AddResidence before the sign-in is complete, entering by the choice of a residence.
 */
import { addAtSignIn } from "../data/residences";
import { useChooseResidence } from "../data/steps";
import { AddResidence } from "../parts/AddResidence";

export const SignInAddResidenceScreen = () => (
  <AddResidence atSignIn create={addAtSignIn} opening={useChooseResidence()} />
);
