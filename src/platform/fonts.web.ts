import FontAwesome from '@expo/vector-icons/FontAwesome';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';

// Firefox never draws an icon whose font is still loading when another icon font is requested. So both are requested before
// the first icon. Other browsers don't need them on the first screen.
if (/Firefox/.test(navigator.userAgent)) {
  for (const icons of [MaterialIcons, FontAwesome]) icons.loadFont().catch(() => {});
}

/** Makes font files available under the given names. */
export async function loadFonts(fonts: Record<string, string | number>): Promise<void> {
  const load = async ([name, file]: [string, string | number]) =>
    document.fonts.add(await new FontFace(name, `url("${file}")`).load());
  await Promise.all(Object.entries(fonts).map(load));
}
