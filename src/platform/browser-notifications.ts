/** Returns false if the browser can't show notifications, or if the user hasn't allowed them. */
export function showSystemNotification({ title, body }: { title: string; body: string }, onPress: () => void): boolean {
  if (typeof Notification === 'undefined' || Notification.permission !== 'granted') return false;
  try {
    const shown = new Notification(title, { body });
    shown.onclick = () => {
      window.focus();
      shown.close();
      onPress();
    };
    return true;
  } catch {
    // Mobile browsers throw here: they only accept notifications from a service worker.
    return false;
  }
}

const SHOWN_FOR = 8_000;

/** Shows a notification as phones do while the app is open: a banner at the top that disappears by itself. */
export function showBanner({ title, body }: { title: string; body: string }, onPress: () => void): void {
  const banner = document.createElement('button');
  banner.type = 'button';
  banner.dataset.testid = 'notification-banner';
  Object.assign(banner.style, {
    position: 'fixed',
    top: '12px',
    left: '50%',
    transform: 'translateX(-50%)',
    width: 'min(360px, calc(100vw - 24px))',
    padding: '12px 16px',
    border: '0',
    borderRadius: '12px',
    background: '#FFFFFF',
    color: '#282828',
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.25)',
    font: '14px/20px OpenSans-Regular, sans-serif',
    textAlign: 'left',
    cursor: 'pointer',
    zIndex: '2147483647',
  });
  const heading = document.createElement('strong');
  heading.textContent = title;
  Object.assign(heading.style, { display: 'block', font: '14px/20px OpenSans-Semibold, sans-serif' });
  const text = document.createElement('span');
  text.textContent = body;
  banner.append(heading, text);

  const timer = setTimeout(() => banner.remove(), SHOWN_FOR);
  banner.addEventListener('click', () => {
    clearTimeout(timer);
    banner.remove();
    onPress();
  });
  document.body.append(banner);
}
