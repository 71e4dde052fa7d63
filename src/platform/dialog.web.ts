import type { AlertButton, AlertOptions } from './alert-types';

interface Dialog extends AlertOptions {
  title: string;
  message?: string;
  buttons: AlertButton[];
}

const STYLE = `
.kindora-dialog-cover { position: fixed; inset: 0; z-index: 100000; display: flex; align-items: center;
  justify-content: center; padding: 24px; box-sizing: border-box; background: rgba(40, 40, 40, 0.5);
  font-family: OpenSans-Regular, 'Open Sans', system-ui, sans-serif; color: #282828; }
.kindora-dialog { width: 100%; max-width: 327px; max-height: 100%; overflow: auto; box-sizing: border-box;
  padding: 24px; border-radius: 16px; background: #fff; outline: none; }
.kindora-dialog h2 { margin: 0 0 8px; font: 18px/24px OpenSans-Semibold, system-ui, sans-serif; }
.kindora-dialog p { margin: 0; font-size: 14px; line-height: 22px; white-space: pre-line; overflow-wrap: anywhere; }
.kindora-dialog div { display: flex; flex-wrap: wrap; gap: 12px; margin-top: 24px; }
.kindora-dialog button { flex: 1 1 auto; min-height: 44px; padding: 10px 16px; border: 1px solid #1c76d5;
  border-radius: 22px; background: #1c76d5; color: #fff; cursor: pointer;
  font: 14px/20px OpenSans-Semibold, system-ui, sans-serif; }
.kindora-dialog button.cancel { background: #fff; color: #1c76d5; }
.kindora-dialog button:focus-visible { outline: 3px solid #81bfff; outline-offset: 2px; }
`;

let count = 0;

function addStyle() {
  if (document.getElementById('kindora-dialog-style')) return;
  const style = document.createElement('style');
  style.id = 'kindora-dialog-style';
  style.textContent = STYLE;
  document.head.append(style);
}

const element = (tag: string, properties: Partial<HTMLElement>, ...children: HTMLElement[]) => {
  const created = Object.assign(document.createElement(tag), properties);
  created.append(...children);
  return created;
};

/** Shows a dialog above everything else, earlier dialogs included. */
export function showDialog({ title, message, buttons, cancelable, onDismiss }: Dialog): void {
  addStyle();
  count += 1;
  const titleId = `kindora-dialog-title-${count}`;
  const messageId = `kindora-dialog-message-${count}`;
  const focusedBefore = document.activeElement;

  // An open modal view takes back any focus outside of it. Hide this dialog's focus events from it.
  const hideFocus = (event: FocusEvent) => {
    if (event.target instanceof Node && cover.contains(event.target)) event.stopPropagation();
  };

  const close = (then?: () => void) => {
    // Ignore the second click of a double click.
    if (!cover.isConnected) return;
    cover.remove();
    window.removeEventListener('focus', hideFocus, true);
    if (focusedBefore instanceof HTMLElement) focusedBefore.focus({ preventScroll: true });
    then?.();
  };

  const buttonElements = buttons.map(({ text, style, onPress }) =>
    element('button', { textContent: text, className: style ?? 'default', onclick: () => close(onPress) }),
  );
  const box = element(
    'div',
    { className: 'kindora-dialog', tabIndex: -1 },
    element('h2', { id: titleId, textContent: title }),
    ...(message ? [element('p', { id: messageId, textContent: message })] : []),
    element('div', {}, ...buttonElements),
  );
  box.setAttribute('role', 'alertdialog');
  box.setAttribute('aria-modal', 'true');
  box.setAttribute('aria-labelledby', titleId);
  if (message) box.setAttribute('aria-describedby', messageId);

  const cover = element('div', { className: 'kindora-dialog-cover' }, box);
  cover.addEventListener('click', (event) => {
    if (event.target === cover && cancelable) close(onDismiss);
  });
  cover.addEventListener('keyup', (event) => {
    event.stopPropagation();
    if (event.key === 'Escape' && cancelable) close(onDismiss);
  });
  cover.addEventListener('keydown', (event) => {
    // Keep key presses in this dialog from reaching the screen below.
    event.stopPropagation();
    if (event.key === 'Tab') {
      event.preventDefault();
      const focused = buttonElements.findIndex((button) => button.matches(':focus'));
      const next = focused + (event.shiftKey ? -1 : 1);
      buttonElements.at(next % buttonElements.length)?.focus();
    }
  });

  window.addEventListener('focus', hideFocus, true);
  document.body.append(cover);
  buttonElements.at(-1)?.focus({ preventScroll: true });
}
