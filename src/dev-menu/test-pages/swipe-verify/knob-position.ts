/** Where a knob stands that was dragged so far along its track, and whether that counts as the end. */
export function knobAt(distance: number, travel: number): { x: number; isAtEnd: boolean } {
  // Before the track is measured there is no way to go, and no end to reach.
  if (travel <= 0) return { x: 0, isAtEnd: false };
  const x = Math.min(Math.max(distance, 0), travel);
  return { x, isAtEnd: Math.round((x / travel) * 100) === 100 };
}
