import { ProfileNewContentType, ProfileNewIndividualContentType } from '@contracts/analytics/vocabulary';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseCard } from '@/analytics/base-card';
import type { TrackerConfig } from '@/analytics/with-component-tracker';
import { withPageTracker } from '@/analytics/with-page-tracker';
import { withBiometricAuth } from '@/auth/with-biometric-auth';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { rootNavigation } from '@/base/navigation-ref';
import { getTheme } from '@/base/profile-state';
import { readFlag } from '@/base/read-flag';
import type { RouteScreenProps } from '@/base/route-params';
import { Button, StatusType, type Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import ContentsRow from '../contents-row';
import { checkNoInfoAvailable, formatJsDateToDisplay, isPassportAvailForRenewal } from '../display-helpers';
import { useCardTitle, useSubject } from '../labels';
import { connections } from '../page-connections';
import type { ContactDetails, PassportDetails, PersonalDetails } from '../profile-details';
import { maskKtwx } from '../profile-helpers';
import { ProfilePage } from '../profile-page';
import {
  isShowAtIdentityDetailPagePassportCardSelector,
  isShowAtIdentityDetailPagePersonalDetailsCardSelector,
  toggleIsShowAtIdentityDetailPagePassportCard,
  toggleIsShowAtIdentityDetailPagePersonalDetailsCard,
} from '../profile-summary-slice';
import { getAddress } from './address-text';
import { MaskableCard } from './maskable-card';

const { PERSONAL_DETAILS, PASSPORT, CONTACT } = ProfileNewIndividualContentType;

const trackerOf = (itemId: string): TrackerConfig => ({
  isTracking: true,
  analyticsParams: { itemId, contentType: ProfileNewContentType.IDENTITY_SECTION },
});

const HIDDEN_DATE = '•• ••• ••••';

function PersonalDetailsCard({ theme, icName, icNumber, dob }: PersonalDetails & { theme: Theme }) {
  const dispatch = useAppDispatch();
  const isShow = useAppSelector(isShowAtIdentityDetailPagePersonalDetailsCardSelector);
  const name = { ...useSubject(ProfileKeys.labelIdentityName), value: checkNoInfoAvailable(icName) };
  const number = {
    ...useSubject(ProfileKeys.labelJwdxqb),
    value: checkNoInfoAvailable(isShow ? icNumber : maskKtwx(icNumber, '•')),
  };
  const birthday = {
    ...useSubject(ProfileKeys.labelBookingUserDob),
    value: checkNoInfoAvailable(formatJsDateToDisplay(dob)),
  };
  return (
    <MaskableCard
      theme={theme}
      titleKey={ProfileKeys.labelPersonalDetails}
      toggleShowStatus={{ isShow, onPress: () => dispatch(toggleIsShowAtIdentityDetailPagePersonalDetailsCard()) }}
      calledIn="PERSONAL_DETAILS"
      testID="personal-details-card"
      trackerConfig={trackerOf(PERSONAL_DETAILS)}
      items={[
        <View key="details" style={styles.rows}>
          <ContentsRow theme={theme} contents={[name]} />
          <ContentsRow theme={theme} contents={[number, birthday]} />
        </View>,
      ]}
    />
  );
}

function PassportCard({ theme, passportNumber, passportExpiryDate }: PassportDetails & { theme: Theme }) {
  const dispatch = useAppDispatch();
  const isShow = useAppSelector(isShowAtIdentityDetailPagePassportCardSelector);
  const renewal = useTranslation(ProfileKeys.labelPillAvailForRenewal);
  const lastDay = formatJsDateToDisplay(passportExpiryDate);
  const number = {
    ...useSubject(ProfileKeys.labelPassportNumber),
    value: checkNoInfoAvailable(isShow ? passportNumber : maskKtwx(passportNumber, '•')),
  };
  const expiry = {
    ...useSubject(ProfileKeys.labelPassportExpiryDate),
    value: checkNoInfoAvailable(isShow ? lastDay : lastDay && HIDDEN_DATE),
    statusPillText: isPassportAvailForRenewal(passportExpiryDate) ? renewal : undefined,
    statusPillType: StatusType.WARNING,
  };
  return (
    <MaskableCard
      theme={theme}
      titleKey={ProfileKeys.labelPassport}
      toggleShowStatus={{ isShow, onPress: () => dispatch(toggleIsShowAtIdentityDetailPagePassportCard()) }}
      calledIn="PASSPORT"
      testID="passport-card"
      trackerConfig={trackerOf(PASSPORT)}
      items={[<ContentsRow key="passport" theme={theme} styles={styles.row} contents={[number, expiry]} />]}
    />
  );
}

function ContactCard({ theme, ...details }: ContactDetails & { theme: Theme }) {
  const { mobileNumber, emailAddress } = details;
  const rows = [
    { ...useSubject(ProfileKeys.labelMobileNo), value: checkNoInfoAvailable(mobileNumber?.nbr) },
    { ...useSubject(ProfileKeys.labelEmail), value: checkNoInfoAvailable(emailAddress?.toUpperCase()) },
    { ...useSubject(ProfileKeys.labelResidentialAdd), value: getAddress(details) },
  ];
  return (
    <BaseCard
      theme={theme}
      testID="contact-card"
      trackerConfig={trackerOf(CONTACT)}
      headerProps={useCardTitle(ProfileKeys.labelContact)}
      items={[
        <View key="contact" style={styles.rows}>
          {rows.map((row) => (
            <ContentsRow key={row.subjectEN} theme={theme} contents={[row]} />
          ))}
        </View>,
      ]}
    />
  );
}

const mayOpenDevMenu = () => readFlag('DEV_MENU_ACCESS_TOGGLE') && connections.isDeveloper();

/** Loads nothing itself: the profile's summary page passes the details. */
function Page({ navigation, route }: RouteScreenProps<'identityPage'>) {
  const theme = useAppSelector(getTheme);
  const title = useTranslation(ProfileKeys.labelIdentity);
  const [devMenuAccess] = useState(mayOpenDevMenu);
  const { personalDetails, passportDetails, contactDetails, isEstavianOrPR } = route.params ?? {};
  usePageInstead(navigation, !personalDetails, 'profileSummaryPage');
  return (
    <ProfilePage theme={theme} title={title}>
      {personalDetails && <PersonalDetailsCard theme={theme} {...personalDetails} />}
      {isEstavianOrPR && passportDetails && <PassportCard theme={theme} {...passportDetails} />}
      {contactDetails && <ContactCard theme={theme} {...contactDetails} />}
      {devMenuAccess && (
        <Button
          title="DEV MENU NAV"
          theme={theme}
          onPress={() => rootNavigation().navigate('DevMenuStack', { screen: 'developerMenu' })}
        />
      )}
    </ProfilePage>
  );
}

export const IdentityPage = withPageTracker()(withBiometricAuth(Page));

const styles = StyleSheet.create({
  row: { paddingVertical: 20 },
  rows: { gap: 16, paddingVertical: 20 },
});
