import { type NavigationAction, useNavigation, usePreventRemove } from "expo-router";
import { useEffect, useState } from "react";
import { askFirst, type Question } from "../question";
import { useChangedForm } from "./changedForms";

interface Navigation {
  getState(): { key: string } | undefined;
  getParent(): Navigation | undefined;
  dispatch(action: NavigationAction): void;
}

/**
 * The screen as the navigator knows it that an action is for. From a form opened by its address the way home is the
 * outer navigator's, which doesn't know the screens of the inner one and would stay where it is.
 */
function inNavigator(screen: Navigation, key: string | undefined): Navigation {
  let at: Navigation | undefined = screen;
  while (at && at.getState()?.key !== key) at = at.getParent();
  return at ?? screen;
}

/**
 * Leaving the screen asks first for as long as it holds something that would be lost. With `stays` it can't be left at
 * all. What ends the session or the residence passes.
 */
export function useLeaveQuestion(holds: boolean, question: Question, stays = false): void {
  const navigation = useNavigation();
  const [given, setGiven] = useState(false);
  const held = holds && !given;

  useChangedForm(held);
  const letGo = usePreventRemove(held, ({ data: { action } }) => {
    if (stays) return;
    const leave = () => {
      setGiven(true);
      letGo();
      inNavigator(navigation, action.target).dispatch(action);
    };
    askFirst({ ...question, destructive: true }, leave);
  });

  // The swipe that closes the whole modal belongs to the navigator around the screen.
  useEffect(() => {
    navigation.getParent()?.setOptions({ gestureEnabled: !held });
  }, [navigation, held]);
}
