import { Linking } from "react-native";

const done = (opening: Promise<unknown>) =>
  opening.then(
    () => true,
    () => false,
  );

/** Hands a link to the app that knows it: phone, messages, mail, browser. False when there is none. */
export const openLink = (url: string): Promise<boolean> => done(Linking.openURL(url));

/** The system's page of this app's permissions. */
export const openAppSettings = (): Promise<boolean> => done(Linking.openSettings());
