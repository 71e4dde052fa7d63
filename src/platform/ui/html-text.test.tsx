import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { HtmlText } from './html-text';

test('numbers list items, and reports the address and attributes of a pressed link', () => {
  const onLinkPress = vi.fn();
  render(
    <HtmlText
      html={'<ol start="2"><li>Ask</li><li><a href="https://example.org/" title="More">Read</a></li></ol>'}
      onLinkPress={onLinkPress}
      listsPrefixesRenderers={{ ol: (position) => <Text>{`(${position})`}</Text> }}
    />,
  );
  expect(document.body.textContent).toBe('(2)Ask(3)Read');
  fireEvent.click(screen.getByRole('link', { name: 'Read' }));
  expect(onLinkPress).toHaveBeenCalledWith(expect.anything(), 'https://example.org/', {
    href: 'https://example.org/',
    title: 'More',
  });
});

test('renders tags with custom renderers, even nested ones', () => {
  render(
    <HtmlText
      html="<div>One <sb>two</sb><br />three</div>"
      renderers={{
        div: (_attributes, children, key) => <Text key={key}>[{children}]</Text>,
        sb: (_attributes, children, key) => <Text key={key}>*{children}*</Text>,
      }}
    />,
  );
  expect(document.body.textContent).toBe('[One *two*\nthree]');
});
