import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { windowSize } from '@/platform/device';
import { HorizontalSlider } from '../horizontal-slider';
import { Carousel } from './carousel';

const slides = ['one', 'two', 'three'].map((name) => <p key={name}>{name}</p>);

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const markedDot = () => screen.getAllByRole('button').findIndex((dot) => dot.getAttribute('aria-selected') === 'true');

it('highlights the dot of the current slide after the user has scrolled', () => {
  const onScroll = vi.fn();
  render(
    <Carousel testID="strip" showPagination enableSnap imageToScreenRatio={0.5} onScroll={onScroll}>
      {slides}
    </Carousel>,
  );
  expect(markedDot()).toBe(0);
  const scroller = screen.getByTestId('strip').firstElementChild;
  if (!(scroller instanceof HTMLElement)) throw new Error('The strip has no scroll view');
  scroller.scrollLeft = windowSize().width / 2;
  fireEvent.scroll(scroller);
  expect(onScroll).toHaveBeenCalled();
  act(() => {
    vi.advanceTimersByTime(1000);
  });
  expect(markedDot()).toBe(1);
});

it('enables the dots from the first render on', () => {
  render(<Carousel showPagination>{slides}</Carousel>);
  for (const dot of screen.getAllByRole('button')) expect(dot.getAttribute('aria-disabled')).toBeNull();
});

it.each([
  { name: 'carousel', Section: Carousel },
  { name: 'slider', Section: HorizontalSlider },
])('shows only one background, and a title row only on request: $name', ({ name, Section }) => {
  const gradientColor = { startX: 0, startY: 0, endX: 0, endY: 1, colors: ['#FFFFFF', '#000000'] };
  const backgrounds = { backgroundImage: 'https://pictures.invalid/tile.png', backgroundColor: '#FFFFFF' };
  const drawn = () => ['Gradient', 'Image', 'Color'].filter((kind) => screen.queryByTestId(`${name}${kind}Background`));

  const { rerender } = render(
    <Section {...backgrounds} gradientColor={gradientColor}>
      {slides}
    </Section>,
  );
  expect(drawn()).toEqual(['Gradient']);
  expect(screen.queryByTestId(`${name}TitleSection`)).toBeNull();

  const onPressViewAll = vi.fn();
  rerender(
    <Section {...backgrounds} showViewAll onPressViewAll={onPressViewAll}>
      {slides}
    </Section>,
  );
  expect(drawn()).toEqual(['Image']);
  fireEvent.click(screen.getByText('See all'));
  expect(onPressViewAll).toHaveBeenCalledOnce();
});
