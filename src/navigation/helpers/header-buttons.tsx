/*
 * Builds the buttons of navigation headers as ready elements. The exported functions choose a
 * kind, an icon or label and their defaults, then hand over to one of two private builders, one
 * for icons and one for texts. The kind also forms the test ID, for example `navbar-button-back`.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { CommonKeys, ProfileKeys } from '@/i18n/translation-keys';
import { HeaderTextButton, type IconButtonRecord, NavBarButton } from '@/shared/widgets/nav-bar-widgets';
import { StatusBarUtil } from './sizes';

/**
 * Both builders wrap the handler, so a press without one does nothing, and a handler gets no
 * arguments.
 */
type OnPress = (() => unknown) | undefined;

interface IconOptions {
  /** Overrides properties of the default icon. */
  iconStyle?: Partial<IconButtonRecord>;
}

/**
 * `icon` is spread last, so an `action` in it replaces the call to `onPress`. Without a label,
 * screen readers get the kind, such as "close".
 */
const iconButton = (kind: string, icon: IconButtonRecord, onPress: OnPress, accessibilityLabel = kind) => (
  <NavBarButton
    accessible
    testID={`navbar-button-${kind}`}
    accessibilityLabel={accessibilityLabel}
    iconButton={{ action: () => onPress?.(), ...icon }}
  />
);

/**
 * The override comes after the default name: `{ name: 'menu' }` replaces the platform's arrow,
 * while `{ showBadge: true }` keeps it.
 */
export const backButton = (onPress?: OnPress, { iconStyle }: IconOptions = {}) =>
  iconButton('back', { name: StatusBarUtil.isAndroid() ? 'arrow-back' : 'arrow-back-ios', ...iconStyle }, onPress);

export const searchButton = (onPress?: OnPress, { iconStyle }: IconOptions = {}) =>
  iconButton('search', { name: 'search', ...iconStyle }, onPress);

export const refreshButton = (onPress?: OnPress) => iconButton('refresh', { name: 'refresh' }, onPress);

export const closeButton = (
  onPress?: OnPress,
  { iconStyle, accessibilityLabel }: IconOptions & { accessibilityLabel?: string } = {},
) => iconButton('close', { name: 'close', ...iconStyle }, onPress, accessibilityLabel);

/**
 * Here `iconStyle` is a field of the icon record itself, unlike the option of that name, which
 * overrides the whole record.
 */
export const bookmarkButton = (onPress?: OnPress, showBadge = false) =>
  iconButton('bookmark', { name: 'bookmark-outline', showBadge, iconStyle: { marginRight: 12 } }, onPress);

/** `text` is a translation key, unless `translation` is false. */
const textButton = (kind: string, text: string, onPress: OnPress, style: StyleProp<ViewStyle>, translation = true) => (
  <HeaderTextButton
    testID={`navbar-text-button-${kind}`}
    headerText={text}
    translation={translation}
    onPress={() => onPress?.()}
    style={style}
  />
);

export const resetTextButton = (onPress?: OnPress, style?: StyleProp<ViewStyle>) =>
  textButton('reset', CommonKeys.labelReset, onPress, style);

/**
 * Label and flag have to change together: the literal "Done" goes with `translation` false, or it
 * would be taken for a translation key.
 */
export const doneTextButton = (onPress?: OnPress, style?: StyleProp<ViewStyle>, translated = false) =>
  textButton('done', translated ? ProfileKeys.labelDone : 'Done', onPress, style, translated);

export const cancelTextButton = (onPress?: OnPress, style?: StyleProp<ViewStyle>) =>
  textButton('cancel', ProfileKeys.labelCancel, onPress, style);
