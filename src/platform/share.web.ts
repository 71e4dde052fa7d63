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
      // Closed without a choice. Any other failure: this page may not share.
      if (error instanceof DOMException && error.name === 'AbortError') return;
    }
  }
  await setString(url ? `${message} ${url}` : message);
  await alertAsync({ title: 'Copied', message: 'You can paste it where you want to share it.' }, [
    { type: AlertEvent.POSITIVE, text: 'OK' },
  ]);
}
