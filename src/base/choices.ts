/** The list with the key at its end, or without it. */
export function withChoice<K>(list: readonly K[], key: K, isChosen: boolean): K[] {
  const others = list.filter((it) => it !== key);
  return isChosen ? [...others, key] : others;
}

/** Takes the key out of the list, or puts it at its end. */
export const toggled = <K>(list: readonly K[], key: K): K[] => withChoice(list, key, !list.includes(key));
