import type { ViewStyle } from 'react-native';
import { ColorUtil } from '../color-util';

/** The states that an input shows. Without a state, it has its normal look. */
export enum FieldState {
  DISABLED,
  ACTIVE,
  ERROR,
}

export function fieldState(field: { editable: boolean; active: boolean; errorMsg?: string | null }) {
  if (!field.editable) return FieldState.DISABLED;
  if (field.active) return FieldState.ACTIVE;
  return field.errorMsg ? FieldState.ERROR : undefined;
}

type FieldColors = {
  Primary: { Background?: string; Border: string };
  Active: { Border: string; ShadowColor: string };
  Error: { Border: string };
  Disabled: { Background: string; Border: string };
};

type FieldStyle = { row: ViewStyle; underline: ViewStyle };

/** The styles of the row, and of the line below it. */
export function fieldStyle({ Primary, Active, Error: Failure, Disabled }: FieldColors, state?: FieldState): FieldStyle {
  const row = { backgroundColor: Primary.Background };
  switch (state) {
    case FieldState.DISABLED:
      return { row: { backgroundColor: Disabled.Background }, underline: line(Disabled.Border) };
    case FieldState.ACTIVE: {
      const shadow = ColorUtil.getHexColorWithOpacity(Active.ShadowColor, 40);
      return { row, underline: { ...line(Active.Border), boxShadow: `0px 1.2px 2px ${shadow}` } };
    }
    case FieldState.ERROR:
      return { row, underline: line(Failure.Border) };
    default:
      return { row, underline: line(Primary.Border) };
  }
}

const line = (backgroundColor: string): ViewStyle => ({ height: 1, backgroundColor });
