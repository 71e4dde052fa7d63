import { timedAlertBoxUrl } from '@/base/environment';
import { useRenderOnReturn } from '@/base/hooks';
import { ownMember } from '@/base/unknown-values';
import { AlertBox, Text, type Theme } from '@/design-system';
import { DEFAULT_LANGUAGE_CODE } from '@/i18n/translate';
import { useLoaded } from '@/shared/loads/use-loaded';
import { retrieveConfigInParallel } from '@/shared/requests/remote-config-api-client';
import { checkIsDateValidForNow } from '../../date-sections';

export const TimedAlertBoxConfig = {
  load: () => retrieveConfigInParallel(timedAlertBoxUrl),
};

/** Returns the document's text, or "" outside the period for which it is meant. Always in English. */
function bodyForNow(document: unknown): string {
  const textOf = (source: unknown, name: string) => {
    const value = ownMember(source, name);
    return typeof value === 'string' ? value : '';
  };
  const isDue = checkIsDateValidForNow(textOf(document, 'startDateTime'), textOf(document, 'endDateTime'));
  return isDue ? textOf(ownMember(document, 'body'), DEFAULT_LANGUAGE_CODE) : '';
}

/** A warning from a remote document, shown for a limited period. */
export function TimedAlertBox({ theme }: { theme?: Theme }) {
  const document = useLoaded('the timed alert', () => TimedAlertBoxConfig.load());
  useRenderOnReturn();
  const body = bodyForNow(document);
  if (!body) return null;
  return (
    <AlertBox theme={theme} type="warning" testID="timed-alert-box">
      <Text.Body theme={theme}>{body}</Text.Body>
    </AlertBox>
  );
}
