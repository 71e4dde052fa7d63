import { useEffect, useState } from 'react';
import { timedAlertBoxUrl } from '@/base/environment';
import { Logger } from '@/base/logger';
import { ownMember } from '@/base/unknown-values';
import { AlertBox, Text, type Theme } from '@/design-system';
import { DEFAULT_LANGUAGE_CODE } from '@/i18n/translate';
import { RemoteConfigApiClient } from '@/shared/requests/remote-config-api-client';
import { checkIsDateValidForNow } from '../../date-sections';

export const TimedAlertBoxConfig = {
  load: (): Promise<unknown> =>
    RemoteConfigApiClient.retrieveConfigFromUrl(timedAlertBoxUrl, undefined, undefined, { allowParallel: true }),
};

/** What the document says at this moment: English only, whatever the user's language. */
function bodyForNow(document: unknown): string {
  const textOf = (source: unknown, name: string) => {
    const value = ownMember(source, name);
    return typeof value === 'string' ? value : '';
  };
  const isDue = checkIsDateValidForNow(textOf(document, 'startDateTime'), textOf(document, 'endDateTime'));
  return isDue ? textOf(ownMember(document, 'body'), DEFAULT_LANGUAGE_CODE) : '';
}

/** A warning that the configuration shows for a time. */
export function TimedAlertBox({ theme }: { theme?: Theme }) {
  const [body, setBody] = useState('');
  useEffect(() => {
    let isMounted = true;
    TimedAlertBoxConfig.load().then(
      (document) => isMounted && setBody(bodyForNow(document)),
      (error: unknown) => Logger.warn('The timed alert could not be read', error),
    );
    return () => {
      isMounted = false;
    };
  }, []);
  if (!body) return null;
  return (
    <AlertBox theme={theme} type="warning" testID="timed-alert-box">
      <Text.Body theme={theme}>{body}</Text.Body>
    </AlertBox>
  );
}
