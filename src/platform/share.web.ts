import { AlertEvent, alertAsync } from './alerts';
import { setString } from './clipboard';
import type { ShareContent } from './share';

export type { ShareContent };

export async function share({ message, url }: ShareContent): Promise<void> {
  if (navigator.share) {
    try {
      await navigator.share({ text: message, url });
      return;
    } catch (error) {
      // The user has closed the sheet. After any other error, the page isn't allowed to share: copy the text instead.
      if (error instanceof DOMException && error.name === 'AbortError') return;
    }
  }
  await setString(url ? `${message} ${url}` : message);
  await alertAsync({ title: 'Copied', message: 'You can paste it where you want to share it.' }, [
    { type: AlertEvent.POSITIVE, text: 'OK' },
  ]);
}
