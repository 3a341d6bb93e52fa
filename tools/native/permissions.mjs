import { existsSync, readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";

/** All that the app uses. Android 14 closes an app that looks out for screenshots without saying so. */
const USED = [
  "ACCESS_NETWORK_STATE",
  "CAMERA",
  "DETECT_SCREEN_CAPTURE",
  "INTERNET",
  "USE_BIOMETRIC",
  "USE_FINGERPRINT",
  "VIBRATE",
  // Up to Android 9, for the camera.
  "WRITE_EXTERNAL_STORAGE",
];

function librariesIn(modules) {
  const inside = (name) =>
    name.startsWith("@") ? readdirSync(join(modules, name)).map((own) => join(name, own)) : name;
  return readdirSync(modules)
    .flatMap(inside)
    .map((name) => join(modules, name, "android/src/main/AndroidManifest.xml"))
    .filter(existsSync);
}

const asked = (manifest) =>
  [...readFileSync(manifest, "utf8").matchAll(/<uses-permission\b[^>]*>/g)].map(([tag]) => ({
    name: /android:name="([^"]+)"/.exec(tag)?.[1].replace("android.permission.", ""),
    isRemoved: tag.includes('tools:node="remove"'),
  }));

/** Where the permissions of the app, with those that its libraries bring, differ from what it uses. */
export function permissionFaults(folder, manifest) {
  const own = asked(manifest);
  const removed = own.filter(({ isRemoved }) => isRemoved).map(({ name }) => name);
  const all = [...own, ...librariesIn(join(folder, "node_modules")).flatMap(asked)];
  const kept = new Set(all.map(({ name }) => name).filter((name) => !removed.includes(name)));
  return [
    ...[...kept]
      .filter((name) => !USED.includes(name))
      .map((name) => `It asks for ${name} and never uses it.`),
    ...USED.filter((name) => !kept.has(name)).map((name) => `It uses ${name} and doesn't ask for it.`),
  ];
}
