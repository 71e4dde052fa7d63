import type { ThemeStyle } from '../theme/theme';

/** How a disabled block behaves. Enabled blocks have no value. Don't test for truthiness: `clickable` is 0. */
export enum BlockSelectorDisabledType {
  /** Looks disabled, but reports taps. */
  clickable,
  notClickable,
}

export type BlockState = { selected: boolean; disabled?: BlockSelectorDisabledType | null };

/** A block that is both selected and disabled looks disabled. */
export function colorsOfState({ selected, disabled }: BlockState, { Selector }: ThemeStyle['ComponentColors']) {
  if (disabled !== undefined && disabled !== null) return Selector.Disabled;
  return selected ? Selector.Active : Selector.Primary;
}

/** Tells screen readers whether a block is selected. Phones read `accessibilityState`, browsers `aria-pressed`. */
export const chosen = (selected: boolean) => ({ accessibilityState: { selected }, 'aria-pressed': selected });
