import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { resetToMainBottomTabs } from '@/base/root-routes';
import type { RouteScreenProps } from '@/base/route-params';
import { BlockButton, Scrollview, StatusHero, Text } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { HelpAndSupportKeys } from '@/i18n/translation-keys';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { resetFeedback } from './contact-us-slice';
import { SUCCESS } from './send-feedback';

export function ContactUsSuccessPage({ navigation, route }: RouteScreenProps<'contactUsSuccess'>) {
  const isSent = route.key === SUCCESS.key;
  usePageInstead(navigation, !isSent, 'contactUs');
  const dispatch = useAppDispatch();
  // Resets the form when this page closes. An earlier reset would empty the form while it is still sliding out of view.
  useEffect(() => (isSent ? () => void dispatch(resetFeedback()) : undefined), [dispatch, isSent]);
  const theme = useAppSelector(getTheme);
  const title = useTranslation(HelpAndSupportKeys.messageThankYou);
  const message = useTranslation(HelpAndSupportKeys.messageSentAcknowledgement);
  const done = useTranslation(HelpAndSupportKeys.buttonDone);
  const leave = () => (navigation.canGoBack() ? navigation.goBack() : resetToMainBottomTabs());
  return (
    <Scrollview theme={theme}>
      <StatusHero type="success" animated theme={theme} title={title} />
      <Text.H3 theme={theme} weight="light" style={styles.message}>
        {message}
      </Text.H3>
      <BlockButton theme={theme} title={done} onPress={leave} />
    </Scrollview>
  );
}

const styles = StyleSheet.create({ message: { textAlign: 'center', marginBottom: 40 } });
