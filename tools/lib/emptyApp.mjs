import { mkdirSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { root } from "./run.mjs";

const FILES = {
  "package.json": { name: "empty", version: "1.0.0", private: true, main: "expo-router/entry" },
  "app.json": {
    expo: {
      name: "empty",
      slug: "empty",
      platforms: ["android", "web"],
      web: { bundler: "metro", output: "single" },
      experiments: { reactCompiler: true },
      plugins: [["expo-router", { root: "./routes" }]],
    },
  },
  "routes/index.tsx": `import { Text } from "react-native";

export default function Index() {
  return <Text>Nelvo</Text>;
}
`,
};

/**
 * The least app that the same packages make: what the toolchain costs before a line of Nelvo. It always
 * stands in the same place, since Metro's cache remembers where an app's routes were.
 */
export function makeEmptyApp() {
  const folder = join(root, "build", "empty");
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(join(folder, "routes"), { recursive: true });
  for (const [path, content] of Object.entries(FILES)) {
    writeFileSync(join(folder, path), typeof content === "string" ? content : JSON.stringify(content));
  }
  symlinkSync(join(root, "node_modules"), join(folder, "node_modules"));
  return folder;
}
