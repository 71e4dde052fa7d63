import { ProfileNewContentType } from '@contracts/analytics/vocabulary';
import { StyleSheet } from 'react-native';
import { BaseCard } from '@/analytics/base-card';
import { isBioAuthValidSelector } from '@/auth/biometric-auth-slice';
import type { ZonedDateTime } from '@/base/dates/dates';
import { useAppSelector } from '@/base/hooks';
import { AlertBox, Text } from '@/design-system';
import { translateContext } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import { momentParameters } from '../display-helpers';
import { useCardTitle } from '../labels';
import { FinancesCard, type FinancesCardProps } from './finances-card';
import { LockCard } from './lock-card';
import { trackerOf } from './section-tracker';

interface FinancesSectionProps extends Omit<FinancesCardProps, 'trackerConfig'> {
  isEstavianOrPR: boolean;
  /** Null until the sensitive data has been loaded. */
  hasRvzBalance: boolean | null;
  onUnlock: () => unknown;
  /** The end of the current outage of each service. Null if there is none. */
  auventMaintenanceEndDateTimeDisplay: ZonedDateTime | null;
  recordiaMaintenanceEndDateTimeDisplay: ZonedDateTime | null;
}

const SECTION = ProfileNewContentType.FINANCES_SECTION;
const lockTracker = {
  isTracking: true,
  analyticsParams: { itemId: `${SECTION}_lock_card`, contentType: SECTION },
};

const noticesOf = ({
  auventMaintenanceEndDateTimeDisplay: auventEnd,
  recordiaMaintenanceEndDateTimeDisplay: recordiaEnd,
}: FinancesSectionProps) =>
  [
    { key: ProfileKeys.labelAlertboxAuventMaintenance, end: auventEnd },
    { key: ProfileKeys.labelAlertboxRecordiaMaintenance, end: recordiaEnd },
  ].flatMap(({ key, end }) => (end ? translateContext(key, undefined, momentParameters(end)) : []));

/** Shows the finances, a notice during an outage, or a locked card until the user has verified who they are. */
export function FinancesSection(props: FinancesSectionProps) {
  const { theme, isEstavianOrPR, hasRvzBalance, onUnlock } = props;
  const title = useCardTitle(ProfileKeys.labelFinances);
  const isBioAuthValid = useAppSelector(isBioAuthValidSelector);
  if (!isEstavianOrPR) return null;

  const notices = noticesOf(props);
  if (notices.length > 0) {
    const notice = (
      <AlertBox key="notice" type="warning" theme={theme} style={styles.notice}>
        <Text.Body theme={theme}>{notices.join('\n')}</Text.Body>
      </AlertBox>
    );
    return <BaseCard theme={theme} testID="finances-maintenance-card" headerProps={title} items={[notice]} />;
  }
  if (hasRvzBalance === null || !isBioAuthValid) {
    return <LockCard theme={theme} {...title} onClick={onUnlock} trackerConfig={lockTracker} />;
  }
  return <FinancesCard {...props} trackerConfig={trackerOf(SECTION)} />;
}

const styles = StyleSheet.create({ notice: { marginVertical: 20 } });
