export const escaped = (text: string) => text.replace(/[&"<>]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const styles = `
  * { box-sizing: border-box; }
  body { margin: 0; font: 16px/1.5 'Open Sans', system-ui, sans-serif; color: #282828; background: #fff; }
  header { padding: 20px 24px; color: #fff; background: var(--colour); }
  header strong { display: block; font-size: 20px; }
  header span { font-size: 13px; opacity: 0.9; }
  main { max-width: 560px; margin: 0 auto; padding: 24px; }
  h1 { margin: 0 0 8px; font-size: 22px; line-height: 1.3; }
  h2 { margin: 28px 0 8px; font-size: 17px; }
  p { margin: 0 0 16px; }
  label { display: block; margin: 0 0 16px; font-weight: 600; }
  input, select { display: block; width: 100%; margin-top: 6px; padding: 12px; border: 1px solid #c4c9d6;
    border-radius: 8px; background: #fff; font: inherit; font-weight: 400; }
  button, .button { display: block; width: 100%; margin: 0 0 10px; padding: 12px 16px; border: 1px solid var(--colour);
    border-radius: 8px; color: #fff; background: var(--colour); font: inherit; font-weight: 600; text-align: center;
    text-decoration: none; cursor: pointer; }
  .quiet { color: var(--colour); background: #fff; }
  .note { padding: 12px 16px; border-radius: 8px; background: #f1f4fa; }
  output { display: block; min-height: 24px; overflow-wrap: anywhere; }
`;

/** Web views offer pages a function for messages. A browser's frame of another origin has only the window around it. */
const messages = `
  const toApp = (text) => window.ReactNativeWebView
    ? window.ReactNativeWebView.postMessage(text)
    : window.parent.postMessage(text, '*');
  document.addEventListener('click', ({ target }) => {
    const message = target.closest('[data-message]')?.dataset.message;
    if (message !== undefined) toApp(message);
  });
`;

interface PageParts {
  title: string;
  body: string;
  colour?: string;
  script?: string;
}

/** A page of one of Estavia's public bodies, at the size of a phone. */
export const page = (
  publicBody: string,
  { title, body, colour = '#1c76d5', script = '' }: PageParts,
) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escaped(title)}</title>
<style>:root { --colour: ${colour}; } ${styles}</style>
</head>
<body>
<header><strong>${escaped(publicBody)}</strong><span>Republic of Estavia</span></header>
<main>${body}</main>
<script>${messages}${script}</script>
</body>
</html>`;

/** A button that posts its message to the app. */
export const messageButton = (label: string, message: string, isQuiet = true) =>
  `<button type="button"${isQuiet ? ' class="quiet"' : ''} data-message="${escaped(message)}">${escaped(label)}</button>`;

export const link = (label: string, address: string) =>
  `<a class="button quiet" href="${escaped(address)}">${escaped(label)}</a>`;
