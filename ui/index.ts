/**
 * The design system's only door. It passes on the phone-side services of core that screens use, so that a screen
 * finds them in one place.
 */

// biome-ignore lint/plugin/floors: passed on, not used
export { nextPage } from "@/core/api";
export { applyDirection, chooseLanguage, locale, useBoot, useOnline, usePreferences } from "@/core/boot";
export { mailUrl, openContact, smsUrl, telUrl, whatsappUrl } from "@/core/device/contact";
export {
  clearPapers,
  downloadPaper,
  extensionOf,
  FILE_HOST_NOT_ALLOWED,
  fileUrlAllowed,
  forgetPaper,
  PAPER_MAX_AGE_MS,
  PaperError,
  photoName,
  pickFile,
  printPaper,
  sharePaper,
  writePaper,
} from "@/core/files";
export { balanceState, ltr, unsigned } from "@/core/format";
export { biometricKind, useLock } from "@/core/lock";
// biome-ignore lint/plugin/floors: passed on, not used
export { createRenewer, memory, secureVault } from "@/core/session";
export { apiHostOf, phoneUserAgent, resolveApiOrigin } from "@/core/settings";

export { ActionButton } from "./controls/ActionButton";
export { Button } from "./controls/Button";
export { Chip } from "./controls/Chip";
export { HeroAmount } from "./controls/HeroAmount";
export { IconButton } from "./controls/IconButton";
export { LanguageSwitch } from "./controls/LanguageSwitch";
export { SearchBar } from "./controls/SearchBar";
export { type Segment, SegmentedControl } from "./controls/SegmentedControl";
export { SummaryBlock } from "./controls/SummaryBlock";
export { Switch } from "./controls/Switch";
export { AmountField } from "./fields/AmountField";
export { DateField } from "./fields/DateField";
export { FieldError } from "./fields/FieldError";
export { FieldGroup } from "./fields/FieldGroup";
export { type ChoiceOption, MenuPicker } from "./fields/MenuPicker";
export { PickerField } from "./fields/PickerField";
export { SwitchRow } from "./fields/SwitchRow";
export { TextField } from "./fields/TextField";
export { AuthFrame } from "./frames/AuthFrame";
export { KitFormFrame } from "./frames/KitFormFrame";
export { KitSheetFrame } from "./frames/KitSheetFrame";
export { useCramped, useFieldsOnScreen, useInSight, useShowFault, useSmallFrame } from "./frames/sight";
export { Avatar } from "./identity/Avatar";
export { AVATAR_KEYS } from "./identity/avatars";
export { NelvoMark } from "./identity/NelvoMark";
export { ResidenceButton, residencePictureSize } from "./identity/ResidenceButton";
export { ResidencePicture } from "./identity/ResidencePicture";
export { AttachmentRow, type AttachmentState } from "./lists/AttachmentRow";
export { ListScreen, type ListSection } from "./lists/ListScreen";
export { PinnedBar } from "./lists/PinnedBar";
export { Row, type RowAction } from "./lists/Row";
export { Screen } from "./lists/Screen";
export { Section } from "./lists/Section";
export { SectionHeader } from "./lists/SectionHeader";
export { type SwipeAction, SwipeRow } from "./lists/SwipeRow";
export { Cover } from "./lock/Cover";
export { LockScreen } from "./lock/LockScreen";
export { HeaderTitle } from "./navigation/HeaderTitle";
export { sheetOptions, stackOptions, tabBarLook } from "./navigation/looks";
export { TabNavigator } from "./navigation/TabNavigator";
export type { NavigatorTab } from "./navigation/tabs";
export { DialogHost } from "./overlays/DialogHost";
export { Fab } from "./overlays/Fab";
export { MenuHost } from "./overlays/MenuHost";
export { type MenuOption, showMenu } from "./overlays/menuStore";
export { NoticeHost } from "./overlays/NoticeHost";
export { type NoticeAction, showNotice } from "./overlays/noticeStore";
export { heldSheetScreen, SheetPanel, sheetScreen } from "./overlays/SheetPanel";
export { WaitLayer } from "./overlays/WaitLayer";
export { LargeTitleBar } from "./page/LargeTitleBar";
export { PageTitle } from "./page/PageTitle";
export { SeeAll } from "./page/SeeAll";
export { ChipRow, HeroSlot } from "./page/slots";
export { Banner, type BannerTone } from "./status/Banner";
export { CountBadge } from "./status/CountBadge";
export { ProgressBar } from "./status/ProgressBar";
export { SkeletonHero, SkeletonRows } from "./status/SkeletonRows";
export { StateView } from "./status/StateView";
export { StatusPill } from "./status/StatusPill";
export { type TintTone, toneTint } from "./status/tones";
export { UnreadDot } from "./status/UnreadDot";
export { Icon } from "./text/Icon";
export { Text, type TextTone } from "./text/Text";
export type { ThemeColors } from "./theme/colors";
export { MATERIAL_SYMBOLS, MATERIAL_SYMBOLS_FILLED, NELVO_FONTS } from "./theme/fonts";
export type { IconName } from "./theme/icons";
export { metrics, spacing } from "./theme/scale";
export { ThemeProvider, useTheme } from "./theme/theme";
export { useLowScreen } from "./theme/useLowScreen";
export { Touchable } from "./touch/Touchable";
