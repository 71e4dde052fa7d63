/*
 * Checks the kinds of text as a browser shows them, mostly through the public `Text` object: which
 * style is chosen, what the page contains and what a screen reader gets, and how links react to
 * clicks and keys. The first test calls the style functions directly, with the texts styles of one
 * theme. The expected strings contain non-breaking spaces where a line must not break.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { Theme, ThemeSelector } from '../theme';
import { Text } from './text';
import { bodyStyle, headingStyle } from './text-style';
import { TextTypeEnum } from './text-type';

const { TextStyles } = ThemeSelector.getThemeStyle(Theme.THEME_1);

// Covers each way to find a style. A heading has no suffix for "semi-bold", so "h4" stays "h4",
// while "regular" leads to "h4Regular". "hyperlink" with "bold" finds no such key and falls back
// to the plain kind. "success" is found among the validation messages.
it.each([
  [headingStyle(TextStyles, 'h4', 'semi-bold'), TextStyles.h4],
  [headingStyle(TextStyles, 'h4', 'regular'), TextStyles.h4Regular],
  [headingStyle(TextStyles, 'h1', 'light'), TextStyles.h1Light],
  [bodyStyle(TextStyles, 'body', 'light'), TextStyles.body],
  [bodyStyle(TextStyles, 'body', 'semi-bold'), TextStyles.bodySemiBold],
  [bodyStyle(TextStyles, 'hyperlink', 'bold'), TextStyles.hyperlink],
  [bodyStyle(TextStyles, 'success'), TextStyles.validationMessage.success],
])('returns the style for a kind and weight of text, case %#', (chosen, expected) => {
  // Compares by identity: the functions must return the theme's own object, not a copy.
  expect(chosen).toBe(expected);
});

it("uses the styles of the theme, and lets the caller's style override them", () => {
  const services = 'சேவைகள்';
  render(
    <Text.Body theme={Theme.THEME_2} style={{ color: 'red' }}>
      {services}
    </Text.Body>,
  );
  // The letter spacing can only come from the theme, since the caller sets just the colour.
  // Together they show that the two styles are merged.
  const { letterSpacing, color } = getComputedStyle(screen.getByText(services));
  expect([letterSpacing, color]).toEqual(['0.08px', 'rgba(255, 0, 0, 1.00)']);
});

it('gives Tamil headings higher lines, because phones cut off letters that reach below them', () => {
  const lineHeightOf = (text: string) => {
    render(<Text.H3>{text}</Text.H3>);
    return Number.parseFloat(getComputedStyle(screen.getByText(text)).lineHeight);
  };
  // Both headings have the same kind and theme, so the letters alone make the difference.
  expect(lineHeightOf('சொல்லுங்கள்')).toBeGreaterThan(lineHeightOf('Tell us'));
});

it("shows an item's number, but reads out its position in the list", () => {
  const item = 'Passport';
  const { container } = render(
    <Text.Body numbered readOrder index={3} totalNumber={5}>
      {item}
    </Text.Body>,
  );
  // The text content includes hidden elements, so it holds both the drawn "3." and the label for
  // screen readers. The next check makes sure that the number isn't read out as well.
  expect(container.textContent).toBe('3.Passportitem 3 of 5');
  expect(screen.getByText('3.').getAttribute('aria-hidden')).toBe('true');
});

it('breaks no line within an amount or a telephone number', () => {
  // The number stands both in the address and in the text, so the pattern has to skip the tag and
  // still change what follows it.
  const html = '<a href="tel:1800 555 0160">1800 555 0160</a> pays $ 5';
  const { container } = render(
    <>
      <Text.Body>
        Call {'1800 555 0160'} for <Text.Body>$ {100}</Text.Body> in 2 weeks
      </Text.Body>
      <Text.HtmlBody>{html}</Text.HtmlBody>
    </>,
  );
  // In "1800 555 0160", a digit follows each space, so both spaces are replaced. The space in "2
  // weeks" stays, because a letter follows. In "$ {100}", the amount is a separate child, but "$ "
  // matches by itself.
  const number = '1800\u00a0555\u00a00160';
  expect(container.textContent).toBe(`Call ${number} for $\u00a0100 in 2 weeks${number} pays $\u00a05`);
});

it('renders the line breaks, bold words and links of a markup text', () => {
  const onLink = vi.fn();
  const terms = 'Read <b>all</b>\nof <a>the terms</a>';
  const { container } = render(<Text.Markup.Body hyperlinkCallback={onLink}>{terms}</Text.Markup.Body>);
  expect(container.textContent).toBe('Read all\nof the terms');
  // Bold text shares its renderer's code with links, but must not get their callback.
  fireEvent.click(screen.getByText('all'));
  expect(onLink).not.toHaveBeenCalled();
  fireEvent.click(screen.getByRole('link', { name: 'the terms' }));
  expect(onLink).toHaveBeenCalledOnce();
});

it('shows numbers and bullets in HTML lists, and opens links outside the app', async () => {
  // Replaces the browser's function, so that the test opens no window and can read the address.
  const opened = vi.spyOn(window, 'open').mockReturnValue(null);
  const html = '<ol><li>One</li><li>Two</li></ol><ul><li><a href="https://example.test/help">Help</a></li></ul>';
  const { container } = render(<Text.Html baseTextTypeEnum={TextTypeEnum.BODY}>{html}</Text.Html>);
  expect(container.textContent).toBe('1.One2.Two•Help');
  fireEvent.click(screen.getByText('Help'));
  // The address is opened asynchronously, so the call may come after the click has returned.
  await vi.waitFor(() => expect(opened.mock.calls[0]?.[0]).toBe('https://example.test/help'));
});

it('passes the title and the address of a pressed link to the caller', () => {
  const onLinkPress = vi.fn();
  const html = 'See <a title="News" href="https://example.test/n">here</a>';
  render(<Text.HtmlBody onLinkPress={onLinkPress}>{html}</Text.HtmlBody>);
  fireEvent.click(screen.getByText('here'));
  expect(onLinkPress).toHaveBeenCalledWith('News', 'https://example.test/n');
});

it('reacts to the enter key like to a tap, but only once while the key is held', () => {
  const onPress = vi.fn();
  render(<Text.Hyperlink onPress={onPress}>Learn more</Text.Hyperlink>);
  const link = screen.getByRole('link', { name: 'Learn more' });
  fireEvent.keyDown(link, { key: 'Enter' });
  // Browsers send further keydown events with `repeat` while a key is held. Without a check for
  // it, one long press would count as many.
  fireEvent.keyDown(link, { key: 'Enter', repeat: true });
  expect(onPress).toHaveBeenCalledOnce();
});
