import type { Colors } from '../tokens';

export function ViewColorSelector({ Neutrals, ColorGroup }: Colors) {
  return {
    Page: {
      Primary: { Background: Neutrals.N8, Border: Neutrals.N5, Shadow: Neutrals.N4 },
      Secondary: { Background: Neutrals.N7, Border: Neutrals.N5, Shadow: Neutrals.N4 },
    },
    Section: {
      Primary: { Background: ColorGroup.Light_6, Border: Neutrals.N5 },
      Secondary: { Background: ColorGroup.Light_5, Border: Neutrals.N5 },
      Tertiary: { Background: ColorGroup.Light_4, Border: Neutrals.N5 },
    },
    Banner: {
      Primary: { Background: ColorGroup.Dark_2 },
    },
  };
}
