/*
 * Frames the pages of this folder with common styles and a click listener, and builds their
 * buttons and links. A message travels from `messageButton` into a data attribute, from there to
 * the listener that `page` adds, and on to `toApp`.
 */
import { escaped, htmlPage, toAppScript } from '../html';

const styles = `
  h2 { margin: 28px 0 8px; font-size: 17px; }
  label { display: block; margin: 0 0 16px; font-weight: 600; }
  input, select { display: block; width: 100%; margin-top: 6px; padding: 12px; border: 1px solid #c4c9d6;
    border-radius: 8px; background: #fff; font: inherit; font-weight: 400; }
  .note { padding: 12px 16px; border-radius: 8px; background: #f1f4fa; }
  output { display: block; min-height: 24px; overflow-wrap: anywhere; }
`;

/**
 * `closest` also finds the button when the click hits an element inside it. Comparing with
 * undefined lets an empty message through.
 */
const messages = `
  ${toAppScript}
  document.addEventListener('click', ({ target }) => {
    const message = target.closest('[data-message]')?.dataset.message;
    if (message !== undefined) toApp(message);
  });
`;

interface PageParts {
  title: string;
  body: string;
  colour?: string;
  /**
   * Runs after the shared script, so it can call `toApp`.
   */
  script?: string;
}

/** A page that can send messages to the app. */
export const page = (publicBody: string, { title, body, colour = '#1c76d5', script = '' }: PageParts) =>
  htmlPage(publicBody, { title, body, colour, styles, script: messages + script });

/** A button that posts its message to the app. */
export const messageButton = (label: string, message: string, isQuiet = true) =>
  `<button type="button"${isQuiet ? ' class="quiet"' : ''} data-message="${escaped(message)}">${escaped(label)}</button>`;

export const link = (label: string, address: string) =>
  `<a class="button quiet" href="${escaped(address)}">${escaped(label)}</a>`;
