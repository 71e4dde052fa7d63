/*
 * Provides the three groups of entries on the account page: preferences, help and support, and
 * legal texts. An entry leads to a page of the app by its route, to a web page through `webPage`,
 * or to the device's settings for this app. The components hold no state: they translate their
 * labels and receive the theme from the page.
 */
import { navigateToRoute } from '@/base/root-routes';
import { BarSelector, BarSelectorGroup, ContentBarSelector, Text, type Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { HelpAndSupportKeys, ProfileAndSettingsKeys } from '@/i18n/translation-keys';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { OpenAppSetting } from '@/shared/device/settings';
import { PRIVACY_POLICY_URL, QEL_FAQ_URL, REPORT_VULNERABILITY_URL, TERMS_OF_USE_URL } from '../web-addresses';

/**
 * `PreferenceSelectorList` adds `isSenior` to these props, as it is the one list whose entries
 * depend on the user.
 */
interface ListProps {
  theme: Theme;
}

/** An entry that opens a web page. The title of that page is always English. */
const webPage = (title: string, pageTitle: string, url: string) =>
  ({ title, accessibilityRole: 'link', onPress: () => void navigateToWebView(pageTitle, url) }) as const;

/**
 * The rows after the first pass `isFirstElement={false}`. A row added at the top has to take over
 * the place without that flag, and the profile row then needs it.
 */
export function PreferenceSelectorList({ theme, isSenior }: ListProps & { isSenior: boolean }) {
  // `as const` keeps the type of `titleSize` as the literal 'larger'. Without it, the type would
  // widen to string when the object is spread into the rows.
  const row = { theme, titleSize: 'larger' } as const;
  const profile = useTranslation(ProfileAndSettingsKeys.titleProfile);
  // Translated even if the row is not shown, because hooks must run in the same order on every
  // render and can't depend on `isSenior`.
  const language = useTranslation(ProfileAndSettingsKeys.languagePreference);
  const interests = useTranslation(ProfileAndSettingsKeys.interests);
  const permissions = useTranslation(ProfileAndSettingsKeys.appPermissions);
  const permissionItems = useTranslation(ProfileAndSettingsKeys.appPermissionsItems);
  return (
    <>
      <BarSelector {...row} title={profile} onPress={() => navigateToRoute('profileSummaryPage')} />
      {isSenior && (
        <BarSelector
          {...row}
          isFirstElement={false}
          title={language}
          onPress={() => navigateToRoute('languagePreferencePage')}
        />
      )}
      <BarSelector
        {...row}
        isFirstElement={false}
        title={interests}
        onPress={() => navigateToRoute('customiseInterestsPage')}
      />
      <ContentBarSelector theme={theme} onPress={() => void OpenAppSetting()}>
        <Text.H4 theme={theme}>{permissions}</Text.H4>
        <Text.H5 theme={theme} weight="regular">
          {permissionItems}
        </Text.H5>
      </ContentBarSelector>
    </>
  );
}

/**
 * The contact entry is a plain object, because it opens a page inside the app and so doesn't get
 * the link role that `webPage` sets.
 */
export function HelpAndSupportSelectorList({ theme }: ListProps) {
  const faq = useTranslation(HelpAndSupportKeys.labelFaq);
  const contactUs = useTranslation(HelpAndSupportKeys.labelContactUs);
  return (
    <BarSelectorGroup
      theme={theme}
      titleSize="larger"
      attributes={[
        webPage(faq, 'Frequently Asked Questions', QEL_FAQ_URL),
        { title: contactUs, onPress: () => navigateToRoute('contactUs') },
      ]}
    />
  );
}

/**
 * The labels are translated here and passed on as finished texts: `webPage` is a plain function
 * that is called inside an array, so it shouldn't call hooks itself.
 */
export function OtherSelectorList({ theme }: ListProps) {
  const terms = useTranslation(HelpAndSupportKeys.labelTermsOfUse);
  const privacy = useTranslation(HelpAndSupportKeys.labelPrivacyPolicy);
  const vulnerability = useTranslation(HelpAndSupportKeys.reportVulnerability);
  return (
    <BarSelectorGroup
      theme={theme}
      titleSize="larger"
      attributes={[
        webPage(terms, 'Terms of Use', TERMS_OF_USE_URL),
        webPage(privacy, 'Privacy Policy', PRIVACY_POLICY_URL),
        webPage(vulnerability, 'Report Vulnerability', REPORT_VULNERABILITY_URL),
      ]}
    />
  );
}
