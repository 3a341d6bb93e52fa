/*
 * Runs AddResidence for an account that is signed in, entering by a residence switch.
 */
import { addToAccount, useSwitchResidence } from "../data/residences";
import { AddResidence } from "../parts/AddResidence";

export const AccountAddResidenceScreen = () => (
  <AddResidence create={addToAccount} opening={useSwitchResidence()} />
);
