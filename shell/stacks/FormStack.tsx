import { AppStack } from "./AppStack";

/**
 * The forms of one kind, over the whole screen. A form below its pickers stays awake: asleep, it would
 * no longer guard what was typed.
 */
export function FormStack() {
  return <AppStack activityEnabled={false} />;
}
