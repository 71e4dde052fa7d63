import type { ReactElement } from 'react';
import { StatusPill, StatusType, type Theme } from '@/design-system';
import { translateContext } from '@/i18n/translate';
import { NotificationsKeys } from '@/i18n/translation-keys';

function labelOf(status: string | undefined): { statusType: StatusType; key?: string } {
  switch (status) {
    case 'DRAFT':
      return { statusType: StatusType.PRIMARY, key: NotificationsKeys.pillDraft };
    case 'IN_PROGRESS':
      return { statusType: StatusType.WARNING, key: NotificationsKeys.pillInProgress };
    case 'SUBMITTED':
      return { statusType: StatusType.WARNING, key: NotificationsKeys.pillSubmitted };
    case 'COMPLETED':
      return { statusType: StatusType.SUCCESS, key: NotificationsKeys.pillCompleted };
    case 'UNSUCCESSFUL':
      return { statusType: StatusType.DANGER, key: NotificationsKeys.pillUnsuccessful };
  }
  return { statusType: StatusType.PRIMARY };
}

export function formatStatusAndRenderStatusPill(
  status: string | undefined,
  theme: Theme,
  idPrefix: string,
): ReactElement | null {
  const { statusType, key } = labelOf(status);
  // Unknown statuses get no pill, instead of an empty one.
  if (!key) return null;
  return (
    <StatusPill
      label={translateContext(key)}
      statusType={statusType}
      theme={theme}
      testID={`${idPrefix}-status-pill`}
    />
  );
}
