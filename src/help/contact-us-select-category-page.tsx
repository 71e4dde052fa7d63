import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { BarSelector, BlockButton, BlockSelector, Scrollview, Text } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { HelpAndSupportKeys } from '@/i18n/translation-keys';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { QEL_FAQ_URL } from '@/profile/web-addresses';
import { getFeedbackServiceType } from '@/user-ratings/feedback-service-type';
import { feedbackSelectors, resetFeedback, setSubject } from './contact-us-slice';
import { getSubjects } from './feedback-subjects';

/** Step 1 of 3: the user chooses the subject of the feedback. */
export function ContactUsSelectCategoryPage({ navigation }: RouteScreenProps<'contactUs'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const subject = useAppSelector(feedbackSelectors.getSubject);
  const description = useTranslation(HelpAndSupportKeys.description);
  const faq = useTranslation(HelpAndSupportKeys.buttonViewFaq);
  const question = useTranslation(HelpAndSupportKeys.labelHowMayWeHelpYou);
  const next = useTranslation(HelpAndSupportKeys.labelNext);

  // A layout effect, so that the old input is never visible: each feedback starts empty.
  useLayoutEffect(() => {
    dispatch(resetFeedback());
  }, [dispatch]);

  return (
    <Scrollview theme={theme}>
      <Text.H3 theme={theme} weight="light">
        {description}
      </Text.H3>
      <BarSelector
        theme={theme}
        type="slim"
        textStyle="hyperlink"
        title={faq}
        onPress={() => void navigateToWebView('Frequently Asked Questions', QEL_FAQ_URL)}
        style={styles.faq}
      />
      <Text.H3 theme={theme} accessibilityRole="header" style={styles.question}>
        {question}
      </Text.H3>
      {getSubjects(getFeedbackServiceType()).map(({ value, title, secondaryTitle }) => (
        <BlockSelector
          key={value}
          theme={theme}
          title={title}
          secondaryTitle={secondaryTitle}
          selected={value === subject}
          onPress={() => dispatch(setSubject(value))}
          style={styles.subject}
        />
      ))}
      <BlockButton
        theme={theme}
        title={next}
        disabled={!subject}
        onPress={() => navigation.navigate('contactUsShareExperience')}
        style={styles.next}
      />
    </Scrollview>
  );
}

const styles = StyleSheet.create({
  faq: { marginVertical: 24 },
  question: { marginBottom: 16 },
  subject: { flexGrow: 0, marginBottom: 16 },
  next: { marginTop: 16 },
});
