import { InboxActionItemStatus, RenovationStatus } from '@contracts/notification/inbox-items';
import { StyleSheet } from 'react-native';
import { StatusPill, type Theme } from '@/design-system';
import { translateContext } from '@/i18n/translate';
import { NotificationsKeys } from '@/i18n/translation-keys';
import { FontFamilies } from '@/shared/widgets/app-theme';

/** The second generation of the inbox has the same statuses as the contract. */
export const InboxActionItemStatusV2 = InboxActionItemStatus;

const BLUE = 'rgb(0, 50, 167)';
const GREEN = 'rgb(0, 98, 25)';

export const pillsTextColor: Readonly<Record<InboxActionItemStatus, string>> = {
  DRAFT: 'rgb(235,98,0)',
  IN_PROGRESS: BLUE,
  SUBMITTED: BLUE,
  COMPLETED: GREEN,
  UNSUCCESSFUL: 'rgb(238, 5, 0)',
  RESOLVED: GREEN,
  REPLY_FROM: GREEN,
};

export const renovationPillsTextColor: Readonly<Record<RenovationStatus, string>> = {
  [RenovationStatus.SUBMISSION]: BLUE,
  [RenovationStatus.UPDATE]: BLUE,
  [RenovationStatus.CANCELLATION]: GREEN,
};

/** The last three labels are in English in every language. */
function labelOf(status: string | undefined): string | undefined {
  switch (status) {
    case InboxActionItemStatusV2.DRAFT:
      return translateContext(NotificationsKeys.pillDraft);
    case InboxActionItemStatusV2.SUBMITTED:
      return translateContext(NotificationsKeys.pillSubmitted);
    case InboxActionItemStatusV2.COMPLETED:
      return translateContext(NotificationsKeys.pillCompleted);
    case InboxActionItemStatusV2.UNSUCCESSFUL:
      return translateContext(NotificationsKeys.pillUnsuccessful);
    case InboxActionItemStatusV2.IN_PROGRESS:
      return 'In progress';
    case InboxActionItemStatusV2.RESOLVED:
      return 'Resolved';
    case InboxActionItemStatusV2.REPLY_FROM:
      return 'Reply from';
  }
  return undefined;
}

function renovationLabelOf(status: string | undefined): string | undefined {
  switch (status) {
    case RenovationStatus.UPDATE:
      return 'Updated';
    case RenovationStatus.SUBMISSION:
      return 'Submitted';
    case RenovationStatus.CANCELLATION:
      return 'Cancelled';
  }
  return undefined;
}

const colorIn = (colors: Readonly<Record<string, string>>, status = ''): string | undefined =>
  Object.hasOwn(colors, status) ? colors[status] : undefined;

/** Renders nothing for an unknown status, instead of an empty pill. */
const pill = (label: string | undefined, color: string | undefined, theme: Theme, idPrefix: string) =>
  label ? (
    <StatusPill
      label={label}
      theme={theme}
      testID={`${idPrefix}-status-pill`}
      style={styles.pill}
      labelStyle={[styles.label, color !== undefined && { color }]}
    />
  ) : null;

export const formatStatusAndRenderStatusPill = (status: string | undefined, theme: Theme, idPrefix: string) =>
  pill(labelOf(status), colorIn(pillsTextColor, status), theme, idPrefix);

export const formatRenovationStatusAndRenderStatusPill = (
  renovationStatus: string | undefined,
  theme: Theme,
  idPrefix: string,
) => pill(renovationLabelOf(renovationStatus), colorIn(renovationPillsTextColor, renovationStatus), theme, idPrefix);

const styles = StyleSheet.create({
  pill: { borderWidth: 0, backgroundColor: '#F8F8F8' },
  label: { fontFamily: FontFamilies.BOLD },
});
