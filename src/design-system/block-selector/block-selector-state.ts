import type { ThemeStyle } from '../theme/theme';

/** How a block that is disabled behaves. A block without a value is enabled; `clickable` is 0, so ask for absence. */
export enum BlockSelectorDisabledType {
  /** Looks disabled, but reports taps. */
  clickable,
  notClickable,
}

export type BlockState = { selected: boolean; disabled?: BlockSelectorDisabledType | null };

/** The disabled look wins over the selected one. */
export function colorsOfState({ selected, disabled }: BlockState, { Selector }: ThemeStyle['ComponentColors']) {
  if (disabled !== undefined && disabled !== null) return Selector.Disabled;
  return selected ? Selector.Active : Selector.Primary;
}

/** Screen readers tell that a block is chosen: phones read the first member, browsers the second. */
export const chosen = (selected: boolean) => ({ accessibilityState: { selected }, 'aria-pressed': selected });
