/**
 * Defines `toApp`, with which a page sends messages to the app. On phones, the web view provides a function for that.
 * In the browser, the page runs in a frame of another origin, and can only post to the window around it.
 */
export const toAppScript = `
  const toApp = (text) => window.ReactNativeWebView
    ? window.ReactNativeWebView.postMessage(text)
    : window.parent.postMessage(text, '*');
`;

export const escaped = (text: string) => text.replace(/[&"<>]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const common = `
  * { box-sizing: border-box; }
  body { margin: 0; font: 16px/1.5 'Open Sans', system-ui, sans-serif; color: #282828; background: #fff; }
  header { padding: 20px 24px; color: #fff; background: var(--colour); }
  header strong { display: block; font-size: 20px; }
  header span { font-size: 13px; opacity: 0.9; }
  main { max-width: 560px; margin: 0 auto; padding: 24px; }
  h1 { margin: 0 0 8px; font-size: 22px; line-height: 1.3; }
  p { margin: 0 0 16px; }
  button, .button { display: block; width: 100%; margin: 0 0 10px; padding: 12px 16px; border: 1px solid var(--colour);
    border-radius: 8px; color: #fff; background: var(--colour); font: inherit; font-weight: 600; text-align: center;
    text-decoration: none; cursor: pointer; }
  .quiet { color: var(--colour); background: transparent; }
`;

interface PageParts {
  title: string;
  body: string;
  colour: string;
  styles?: string;
  script?: string;
}

/** A web page of one of Estavia's public bodies, laid out for phones. */
export const htmlPage = (
  publicBody: string,
  { title, body, colour, styles = '', script = '' }: PageParts,
) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escaped(title)}</title>
<style>:root { --colour: ${colour}; } ${common}${styles}</style>
</head>
<body>
<header><strong>${escaped(publicBody)}</strong><span>Republic of Estavia</span></header>
<main>${body}</main>
${script && `<script>${script}</script>`}
</body>
</html>`;
