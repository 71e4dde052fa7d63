/** Makes font files available under the given names. */
export async function loadFonts(fonts: Record<string, string | number>): Promise<void> {
  const load = async ([name, file]: [string, string | number]) =>
    document.fonts.add(await new FontFace(name, `url("${file}")`).load());
  await Promise.all(Object.entries(fonts).map(load));
}
