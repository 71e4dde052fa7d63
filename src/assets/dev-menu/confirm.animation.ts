import { animation, line } from '../animation';

const LINE = { stroke: '#FFFFFF', strokeWidth: 5 };

/** An arrow that turns into a tick. The tick is complete at 0.7 of the animation. */
export default animation([48, 48], 100, 50, [
  {
    name: 'tick',
    shapes: [
      line(
        [
          [-14, 1],
          [-4, 11],
          [14, -9],
        ],
        LINE,
        false,
        [
          [25, 0],
          [65, 100],
        ],
      ),
    ],
    position: [24, 24],
    opacity: [
      [24, 0],
      [25, 100],
    ],
  },
  {
    name: 'arrow',
    shapes: [
      line(
        [
          [-13, 0],
          [13, 0],
        ],
        LINE,
      ),
      line(
        [
          [2, -11],
          [13, 0],
          [2, 11],
        ],
        LINE,
      ),
    ],
    position: [
      [0, [24, 24]],
      [25, [38, 24]],
    ],
    opacity: [
      [5, 100],
      [25, 0],
    ],
  },
]);
