export interface SliderScale {
  min: number;
  max: number;
  step: number;
  allowOverlap?: boolean;
}

const decimals = (value: number) => {
  const [mantissa = '', exponent = '0'] = String(value).split('e');
  return Math.max(0, (mantissa.split('.')[1] ?? '').length - Number(exponent));
};

/** The selectable value nearest to a position. Steps count from `min`; `max` is selectable even off the steps. */
export function roundToStep(value: number, { min, max, step }: SliderScale): number {
  if (!(value > min)) return min;
  if (value >= max) return max;
  if (!(step > 0)) return value;
  // Sums of decimal steps carry binary noise (0.1 + 0.2) that must not reach the caller.
  const digits = Math.min(20, Math.max(decimals(step), decimals(min)));
  const onStep = Number((min + Math.round((value - min) / step) * step).toFixed(digits));
  return onStep > max || max - value < Math.abs(onStep - value) ? max : onStep;
}

/** The values after one thumb was moved towards a target: the thumbs never pass each other, nor meet unless allowed. */
export function moveThumb(values: readonly number[], index: number, target: number, scale: SliderScale): number[] {
  const { min, max, step, allowOverlap } = scale;
  const distance = allowOverlap ? 0 : step;
  const below = values[index - 1];
  const above = values[index + 1];
  const lowest = below === undefined ? min : below + distance;
  const highest = above === undefined ? max : above - distance;
  const moved = [...values];
  if (lowest > highest) return moved;
  let value = roundToStep(Math.min(highest, Math.max(lowest, target)), scale);
  // Rounding may step over a neighbour that itself lies between two steps.
  if (value > highest) value = roundToStep(value - step, scale);
  if (value < lowest) value = roundToStep(value + step, scale);
  if (value >= lowest && value <= highest) moved[index] = value;
  return moved;
}
