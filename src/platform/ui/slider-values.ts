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

/** The nearest selectable value. Steps are counted from `min`. `max` can be selected even if it is on no step. */
export function roundToStep(value: number, { min, max, step }: SliderScale): number {
  if (!(value > min)) return min;
  if (value >= max) return max;
  if (!(step > 0)) return value;
  // Removes floating-point errors, such as the one in 0.1 + 0.2.
  const digits = Math.min(20, Math.max(decimals(step), decimals(min)));
  const onStep = Number((min + Math.round((value - min) / step) * step).toFixed(digits));
  return onStep > max || max - value < Math.abs(onStep - value) ? max : onStep;
}

/** The values after a thumb was moved towards `target`. Thumbs never pass each other, and only meet if allowed. */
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
  // Rounding may move the thumb past a neighbour that is between two steps.
  if (value > highest) value = roundToStep(value - step, scale);
  if (value < lowest) value = roundToStep(value + step, scale);
  if (value >= lowest && value <= highest) moved[index] = value;
  return moved;
}
