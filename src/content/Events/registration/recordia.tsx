import { CountrySettings } from '@contracts/core';
import { StyleSheet, View } from 'react-native';
import { navigateToRoute } from '@/base/root-routes';
import { type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { LabeledText } from '@/shared/widgets/labeled-text';
import { RecordiaSection } from '@/shared/widgets/recordia-section';
import type { EventUserParticulars } from '../events-slice';

interface RecordiaProps {
  theme: Theme;
  userParticulars: EventUserParticulars;
  translation: {
    nameLabel: string;
    ktwxLabel: string;
    postalCodeLabel: string;
    contactNumberLabel: string;
    emailLabel: string;
  };
  showCaret?: boolean;
  /** A tap opens the other person data. */
  shouldNavigateRecordiaSection?: boolean;
}

const openDetails = () => navigateToRoute('eventRegistrationRecordiaDetails');

/** The name and contact data of the registered user. */
export function Recordia(props: RecordiaProps) {
  const { theme, userParticulars, translation, showCaret, shouldNavigateRecordiaSection = true } = props;
  const { name, jwdxqb, newPostal, mobileNo, email } = userParticulars;
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Section.Primary;
  return (
    <>
      <RecordiaSection
        theme={theme}
        name={name}
        jwdxqb={jwdxqb}
        nameLabel={translation.nameLabel}
        jwdxqbLabel={translation.ktwxLabel}
        showCaret={showCaret}
        onPress={shouldNavigateRecordiaSection ? openDetails : undefined}
      />
      <View style={[styles.contact, { backgroundColor: Background, borderColor: Border }]}>
        {!!newPostal && <LabeledText theme={theme} label={translation.postalCodeLabel} text={newPostal} />}
        <LabeledText
          theme={theme}
          label={translation.contactNumberLabel}
          text={mobileNo && `+${CountrySettings.callingCode} ${mobileNo}`}
        />
        {!!email && <LabeledText theme={theme} label={translation.emailLabel} text={email} toUpperCase={false} />}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  contact: { ...ViewStyles.FullWidth, paddingVertical: 16, gap: 16, borderBottomWidth: 1 },
});
