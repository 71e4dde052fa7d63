import { act, render } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { CustomizedCarousel, type CustomizedCarouselHandle, type CustomizedCarouselProps } from './customized-carousel';

const cards = ['first', 'second', 'third'].map((name) => <Text key={name}>{name}</Text>);

function open(props: Partial<CustomizedCarouselProps>) {
  const carousel = createRef<CustomizedCarouselHandle>();
  const onSlideAction = vi.fn();
  const view = render(<CustomizedCarousel ref={carousel} data={cards} onSlideAction={onSlideAction} {...props} />);
  const next = (from: number) => act(() => carousel.current?.snapToNextCard(from, cards.length));
  return { view, next, slides: () => onSlideAction.mock.calls.flat() };
}

it.each([{}, { loop: true, loopClonesPerSide: 2 }])(
  'moves on only from the active card, and from the last card to the first (%o)',
  (props) => {
    const { next, slides } = open({ enableSnap: true, ...props });
    for (const from of [0, 0, 2, 1, 2]) next(from);
    expect(slides()).toEqual([1, 2, 0]);
  },
);

it('shows a dot for each card, but only if the cards snap', () => {
  expect(open({ enableSnap: true }).view.getAllByRole('button')).toHaveLength(3);
  expect(open({}).view.container.querySelectorAll('[role="button"]')).toHaveLength(0);
});
