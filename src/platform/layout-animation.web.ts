const DURATION_MS = 300;

/** The position of every element, relative to its parent. */
function places(): Map<Element, { x: number; y: number }> {
  const rects = new Map<Element, DOMRect>();
  const found = new Map<Element, { x: number; y: number }>();
  for (const element of document.querySelectorAll('#root *')) {
    const rect = element.getBoundingClientRect();
    rects.set(element, rect);
    const parent = element.parentElement && rects.get(element.parentElement);
    found.set(element, { x: rect.x - (parent?.x ?? 0), y: rect.y - (parent?.y ?? 0) });
  }
  return found;
}

/** Elements that the next render moves glide to their new positions, and new elements fade in. */
export function animateNextLayout(): void {
  if (window.matchMedia?.('(prefers-reduced-motion: reduce)').matches) return;
  const before = places();
  requestAnimationFrame(() => {
    const after = places();
    const timing = { duration: DURATION_MS, easing: 'ease-in-out', composite: 'add' } as const;
    for (const [element, { x, y }] of after) {
      const old = before.get(element);
      if (old && (old.x !== x || old.y !== y)) {
        element.animate([{ transform: `translate(${old.x - x}px, ${old.y - y}px)` }, { transform: 'none' }], timing);
      } else if (!old && element.parentElement && before.has(element.parentElement)) {
        element.animate([{ opacity: 0 }, { opacity: 1 }], { ...timing, composite: 'replace' });
      }
    }
  });
}
