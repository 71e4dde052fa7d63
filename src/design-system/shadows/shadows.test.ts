import { expect, it } from 'vitest';
import { shadowColors } from './shadow';
import { placementOf } from './view-with-shadow';

it.each([
  [undefined, [-8, -8, -3, -3]],
  [{ marginTop: 16 }, [8, -8, -3, -3]],
  [{ marginVertical: 16, marginBottom: 0 }, [8, -8, -3, -3]],
  [{ marginHorizontal: 24, marginLeft: 10 }, [-8, -8, 7, 21]],
  [
    [{ marginTop: 10 }, { marginTop: 20 }],
    [12, -8, -3, -3],
  ],
])('keeps the content in its place when it gets shadows: %o', (style, [top, bottom, left, right]) => {
  expect(placementOf(style)).toEqual({ marginTop: top, marginBottom: bottom, marginLeft: left, marginRight: right });
});

it('has its dark end at the element', () => {
  expect(shadowColors({ position: 'bottom' })).toEqual(['#A4A4A440', '#FFFFFF00']);
  expect(shadowColors({ position: 'left' })).toEqual(['#FFFFFF00', '#A4A4A440']);
  expect(shadowColors({ position: 'top', shadowSpecs: [{ color: '#000000', opacity: 130 }] })).toEqual(['#000000FF']);
});
