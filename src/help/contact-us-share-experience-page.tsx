import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { debounce } from '@/base/debounce';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { BlockButton, Scrollview, Text, TextArea } from '@/design-system';
import { RefusalKeys } from '@/i18n/refusals';
import { useTranslation } from '@/i18n/translate';
import { HelpAndSupportKeys } from '@/i18n/translation-keys';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { afterInteractions } from '@/platform/host';
import { feedbackSelectors, setMessage } from './contact-us-slice';
import { mapDescriptionToCategory } from './feedback-subjects';

const STORE_AFTER_MS = 300;

declare module '@/base/route-params' {
  interface RouteParams {
    /** The message that the service has refused. */
    contactUsShareExperience: { refusedMessage?: string } | undefined;
  }
}

/** Step 2 of 3: the user writes the message. */
export function ContactUsShareExperiencePage({ navigation, route }: RouteScreenProps<'contactUsShareExperience'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const subject = useAppSelector(feedbackSelectors.getSubject);
  const message = useAppSelector(feedbackSelectors.getMessage);
  const heading = useTranslation(HelpAndSupportKeys.labelTellUsMore);
  const label = useTranslation(HelpAndSupportKeys.labelMessage);
  const counterLabel = useTranslation(HelpAndSupportKeys.labelNumChars);
  const next = useTranslation(HelpAndSupportKeys.labelNext);
  const refusal = useTranslation(RefusalKeys.markup);
  const area = useRef<TextArea>(null);
  // Read only once. The store is updated with a delay, so its later values are older than the text in the field.
  const [firstMessage] = useState(message);
  const [storeMessage] = useState(() => debounce((text: string) => dispatch(setMessage(text)), STORE_AFTER_MS));

  usePageInstead(navigation, subject === null, 'contactUs');
  useFocusEffect(
    useCallback(
      () =>
        afterInteractions(() => {
          if (!area.current?.rawInput) area.current?.focus();
        }),
      [],
    ),
  );

  const goOn = () => {
    // The store is updated with a delay, so it may lack the last letters.
    const text = area.current?.rawInput ?? '';
    dispatch(setMessage(text));
    if (text) navigation.navigate('contactUsParticulars');
  };

  return (
    <Scrollview theme={theme} keyboardShouldPersistTaps="handled">
      <Text.H3 theme={theme} accessibilityRole="header" style={styles.heading}>
        {heading}
      </Text.H3>
      <Text.Body theme={theme} style={styles.prompt}>
        {subject && mapDescriptionToCategory()[subject]}
      </Text.Body>
      <TextArea
        ref={area}
        theme={theme}
        label={label}
        defaultValue={firstMessage}
        updateValue={storeMessage}
        maxLength={500}
        counterLabel={counterLabel}
        errorMsg={message !== '' && message === route.params?.refusedMessage ? refusal : undefined}
        maxHeight={250}
      />
      <BlockButton theme={theme} title={next} disabled={!message} onPress={goOn} />
    </Scrollview>
  );
}

const styles = StyleSheet.create({ heading: { marginBottom: 8 }, prompt: { marginBottom: 24 } });
