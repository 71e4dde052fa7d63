import { CurrencyUtils } from '@contracts/core/currency-utils';
import { StyleSheet } from 'react-native';
import { BaseCard } from '@/analytics/base-card';
import type { TrackerConfig } from '@/analytics/with-component-tracker';
import {
  GeneralContentType,
  ProfileNewContentType,
  ProfileNewIndividualContentType,
} from '@/base/analytics/vocabulary';
import { type Theme, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import ContentsRow, { type ToggleShowStatus } from '../contents-row';
import { useCardTitle, useSubject } from '../labels';
import type { AssessableIncome } from '../person-data/recordia-person';
import { ShowOrHideButton } from '../show-or-hide-button';
import { Explanation } from './explanation';
import { MASKED_AMOUNT } from './rvz-contribution';

export interface AnnualAssessableIncomeProps {
  theme?: Theme;
  assessableIncome?: AssessableIncome | null;
  toggleShowStatus: ToggleShowStatus;
}

const { ANNUAL_ASSESSABLE_INCOME } = ProfileNewIndividualContentType;

const trackerConfig: TrackerConfig = {
  isTracking: true,
  analyticsParams: { itemId: ANNUAL_ASSESSABLE_INCOME, contentType: ProfileNewContentType.FINANCES_SECTION },
};

/** What the latest tax assessment counted. Nothing while a part of it is missing. */
export default function AnnualAssessableIncome(props: AnnualAssessableIncomeProps) {
  const { theme, assessableIncome, toggleShowStatus } = props;
  const { amount, yearofassessment } = assessableIncome ?? {};
  const title = useCardTitle(ProfileKeys.labelIncome);
  const subject = useSubject(ProfileKeys.labelAnnualAccessibleIncome);
  const explanation = useTranslation(ProfileKeys.descTooltipAnnualAccessableIncome);
  const year = useTranslation(ProfileKeys.labelAnnualAccessibleIncomeMonth, { YYYY: yearofassessment ?? '' });
  const { TextStyles } = ThemeSelector.getThemeStyle(theme);
  if (!amount || !yearofassessment) return null;

  const element = (
    <ShowOrHideButton
      theme={theme}
      isShow={toggleShowStatus.isShow}
      onClick={toggleShowStatus.onPress}
      calledIn="INCOME"
    />
  );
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
    value: toggleShowStatus.isShow
      ? CurrencyUtils.convertNumberToCurrencyFormat(amount, { currencySymbolFormat: '$ ' })
      : `$ ${MASKED_AMOUNT}`,
    textValueStyles: TextStyles.h1,
    subValue: year,
  };
  return (
    <BaseCard
      theme={theme}
      testID="income-card"
      trackerConfig={trackerConfig}
      headerProps={{ ...title, customItem: { element, alignment: 'right' } }}
      items={[<ContentsRow key="income" theme={theme} styles={styles.row} contents={[column]} />]}
    />
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 20 },
  icon: { flexGrow: 1, marginLeft: 11 },
});
