/** Returns the position of a knob after a drag, and whether that counts as the end of its track. */
export function knobAt(distance: number, travel: number): { x: number; isAtEnd: boolean } {
  // The track hasn't been measured yet: the knob can't move.
  if (travel <= 0) return { x: 0, isAtEnd: false };
  const x = Math.min(Math.max(distance, 0), travel);
  return { x, isAtEnd: Math.round((x / travel) * 100) === 100 };
}
