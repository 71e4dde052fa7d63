import {
  GeneralContentType,
  ProfileNewContentType,
  ProfileNewIndividualContentType,
} from '@contracts/analytics/vocabulary';
import { StyleSheet } from 'react-native';
import type { TrackerConfig } from '@/analytics/with-component-tracker';
import { formatCurrency } from '@/base/format-currency';
import { type Theme, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import ContentsRow, { type ToggleShowStatus } from '../contents-row';
import { Explanation } from '../explanation';
import { useSubject } from '../labels';
import type { AssessableIncome } from '../person-data/recordia-person';
import { MaskableCard } from './maskable-card';
import { MASKED_AMOUNT } from './rvz-contribution';

interface AnnualAssessableIncomeProps {
  theme?: Theme;
  assessableIncome?: AssessableIncome | null;
  toggleShowStatus: ToggleShowStatus;
}

const { ANNUAL_ASSESSABLE_INCOME } = ProfileNewIndividualContentType;

const trackerConfig: TrackerConfig = {
  isTracking: true,
  analyticsParams: { itemId: ANNUAL_ASSESSABLE_INCOME, contentType: ProfileNewContentType.FINANCES_SECTION },
};

/** The income from the latest tax assessment. Renders nothing if the amount or the year is missing. */
export default function AnnualAssessableIncome(props: AnnualAssessableIncomeProps) {
  const { theme, assessableIncome, toggleShowStatus } = props;
  const { amount, yearofassessment } = assessableIncome ?? {};
  const subject = useSubject(ProfileKeys.labelAnnualAccessibleIncome);
  const explanation = useTranslation(ProfileKeys.descTooltipAnnualAccessableIncome);
  const year = useTranslation(ProfileKeys.labelAnnualAccessibleIncomeMonth, { YYYY: yearofassessment ?? '' });
  const { TextStyles } = ThemeSelector.getThemeStyle(theme);
  if (!amount || !yearofassessment) return null;

  const column = {
    ...subject,
    customItem: (
      <Explanation
        theme={theme}
        title={subject.subject}
        description={explanation}
        itemId={`${GeneralContentType.TOOLTIP}_${ANNUAL_ASSESSABLE_INCOME}`}
        section={ANNUAL_ASSESSABLE_INCOME}
        iconStyle={[styles.icon, { fontSize: TextStyles.formLabel.fontSize }]}
      />
    ),
    value: toggleShowStatus.isShow ? formatCurrency(amount) : MASKED_AMOUNT,
    textValueStyles: TextStyles.h1,
    subValue: year,
  };
  return (
    <MaskableCard
      theme={theme}
      titleKey={ProfileKeys.labelIncome}
      toggleShowStatus={toggleShowStatus}
      calledIn="INCOME"
      testID="income-card"
      trackerConfig={trackerConfig}
      items={[<ContentsRow key="income" theme={theme} styles={styles.row} contents={[column]} />]}
    />
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 20 },
  icon: { flexGrow: 1, marginLeft: 11 },
});
