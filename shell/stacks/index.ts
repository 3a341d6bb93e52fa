// One stack: each name says which forms it holds.
export {
  FormStack as CorrectionsFormsStack,
  FormStack as MeetingsFormsStack,
  FormStack as MoneyStack,
  FormStack as OfficeFormsStack,
  FormStack as PeopleFormsStack,
  FormStack as ResidenceFormsStack,
  FormStack as SetupFormsStack,
  FormStack as UpkeepFormsStack,
  FormStack as WorkFormsStack,
} from "./FormStack";
export { ScreenFailed, StackFailed } from "./ScreenFailed";
export { TabStack, TabStack as MoreStack, tabSettings } from "./TabStack";
