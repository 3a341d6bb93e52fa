export { AppList } from "./AppList";
export { AppScreen } from "./AppScreen";
export { useChangedForm, useHasChangedForm } from "./changedForms";
export { FormFrame, SheetFrame } from "./FormFrame";
export { BROWSER_EDGE } from "./HeaderButton";
export { useFormClose } from "./useFormClose";
export { useLeaveQuestion } from "./useLeaveQuestion";
