interface RingSector {
  centre: readonly [x: number, y: number];
  innerRadius: number;
  outerRadius: number;
  /** In degrees, clockwise from 12 o'clock. */
  startAngle: number;
  endAngle: number;
  /** The largest radius of the corners. A small sector gets smaller ones. */
  cornerRadius: number;
}

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The outline of a part of a ring, as the data of an SVG path; empty for an empty part. */
export function ringSector(sector: RingSector): string {
  const { centre, innerRadius, outerRadius, startAngle, endAngle, cornerRadius } = sector;
  const [start, end] = [radians(startAngle), radians(endAngle)];
  const sweep = end - start;
  if (!(sweep > 0)) return '';

  const point = (angle: number, radius: number) =>
    [centre[0] + radius * Math.sin(angle), centre[1] - radius * Math.cos(angle)].map((it) => it.toFixed(3)).join(' ');
  const arc = (radius: number, to: string, isClockwise = true, isLarge = false) =>
    `A${radius} ${radius} 0 ${Number(isLarge)} ${Number(isClockwise)} ${to}`;

  if (sweep >= radians(360)) {
    // An SVG arc can't end where it begins, so a circle consists of two arcs.
    const circle = (radius: number, isClockwise: boolean) =>
      `M${point(0, radius)}${[Math.PI, 0].map((angle) => arc(radius, point(angle, radius), isClockwise)).join('')}Z`;
    return circle(outerRadius, true) + circle(innerRadius, false);
  }

  // Limits the corners in a short sector: there, those of both ends meet in the middle.
  const room = Math.sin(Math.min(sweep, Math.PI) / 2);
  const widest = Math.min(cornerRadius, (outerRadius - innerRadius) / 2);
  const outer = Math.min(widest, (outerRadius * room) / (1 + room));
  const inner = Math.min(widest, (innerRadius * room) / (1 - room));
  // Each corner is a part of a small circle. `…Middle` is the distance from the ring's centre to the centre of that
  // circle. The circle touches the straight side at the distance `…Side`, and the ring's edge at the angle `…Turn`.
  const [outerMiddle, innerMiddle] = [outerRadius - outer, innerRadius + inner];
  const [outerSide, innerSide] = [Math.sqrt(outerMiddle ** 2 - outer ** 2), Math.sqrt(innerMiddle ** 2 - inner ** 2)];
  const [outerTurn, innerTurn] = [Math.asin(outer / outerMiddle), Math.asin(inner / innerMiddle)];
  return [
    `M${point(start, outerSide)}`,
    arc(outer, point(start + outerTurn, outerRadius)),
    arc(outerRadius, point(end - outerTurn, outerRadius), true, sweep - 2 * outerTurn > Math.PI),
    arc(outer, point(end, outerSide)),
    `L${point(end, innerSide)}`,
    arc(inner, point(end - innerTurn, innerRadius)),
    arc(innerRadius, point(start + innerTurn, innerRadius), false, sweep - 2 * innerTurn > Math.PI),
    arc(inner, point(start, innerSide)),
    'Z',
  ].join('');
}
