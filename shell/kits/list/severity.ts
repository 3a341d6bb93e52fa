import { type IconName, type ThemeColors, toneTint } from "@/ui";

/** How serious a message is, as a row's icon tile; plain information keeps the icon of its list. */
export function severityIcon(colors: ThemeColors, severity: string, plain: IconName) {
  if (severity === "CRITICAL") return { icon: "error", ...toneTint(colors, "destructive") } as const;
  if (severity === "WARNING") return { icon: "warning", ...toneTint(colors, "warning") } as const;
  return { icon: plain, ...toneTint(colors, "neutral") };
}
