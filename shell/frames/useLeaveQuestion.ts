import { useNavigation, usePreventRemove } from "expo-router";
import { useEffect, useState } from "react";
import { showDialog } from "@/core/device/dialogs";
import { useChangedForm } from "./changedForms";

type Question = { title: string; message: string; keep: string; leave: string };

/**
 * Leaving the screen asks first for as long as it holds something that would be lost. With `stays` it can't be left at
 * all. What ends the session or the residence passes.
 */
export function useLeaveQuestion(holds: boolean, question: Question, stays = false): void {
  const navigation = useNavigation();
  const [given, setGiven] = useState(false);
  const held = holds && !given;

  useChangedForm(held);
  usePreventRemove(held, ({ repeat }) => {
    if (stays) return;
    const leave = () => {
      setGiven(true);
      repeat();
    };
    showDialog({
      title: question.title,
      message: question.message,
      buttons: [
        { label: question.keep, style: "cancel" },
        { label: question.leave, style: "destructive", run: leave },
      ],
    });
  });

  // The swipe that closes the whole modal belongs to the navigator around the screen.
  useEffect(() => {
    navigation.getParent()?.setOptions({ gestureEnabled: !held });
  }, [navigation, held]);
}
