import FontAwesome from '@expo/vector-icons/FontAwesome';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';

// Asked for before the first icon is drawn: Firefox would never draw an icon whose font is still loading when the other
// font is asked for.
for (const icons of [MaterialIcons, FontAwesome]) icons.loadFont().catch(() => {});

/** Makes font files available under the given names. */
export async function loadFonts(fonts: Record<string, string | number>): Promise<void> {
  const load = async ([name, file]: [string, string | number]) =>
    document.fonts.add(await new FontFace(name, `url("${file}")`).load());
  await Promise.all(Object.entries(fonts).map(load));
}
