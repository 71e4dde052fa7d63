import { StatusPill, StatusType, type Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { NotificationsKeys } from '@/i18n/translation-keys';

interface Props {
  /** The formatted date. Without one, the pill isn't rendered. */
  dueDate?: string | null;
  theme: Theme;
  /** The test id of the card. */
  testID: string;
}

export function DeadlinePill({ dueDate, theme, testID }: Props) {
  const label = useTranslation(NotificationsKeys.pillDeadline);
  if (!dueDate) return null;
  return (
    <StatusPill
      theme={theme}
      statusType={StatusType.SECONDARY}
      label={`${label} — ${dueDate}`}
      testID={`${testID}-deadline-pill`}
    />
  );
}
