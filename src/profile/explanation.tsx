import { CommonAnalyticsEvent, GeneralContentType } from '@contracts/analytics/vocabulary';
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { CustomAlertModal, InfoTooltipIcon, type Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { AlertsAndPermissionsKeys } from '@/i18n/translation-keys';

interface ExplanationProps {
  theme?: Theme;
  /** The title of the dialog. On the page, the same title is shown before the icon. */
  title: string;
  description: string;
  /** The names of the icon and of its section, for the analytics. */
  itemId: string;
  section: string;
  iconStyle?: StyleProp<TextStyle>;
}

/** An icon after a title. It opens a dialog with an explanation. */
export function Explanation({ theme, title, description, itemId, section, iconStyle }: ExplanationProps) {
  const [isOpen, setOpen] = useState(false);
  const ok = useTranslation(AlertsAndPermissionsKeys.buttonOk);
  const close = () => setOpen(false);
  const open = () => {
    AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
      content_type: GeneralContentType.TOOLTIP,
      item_id: itemId,
      section,
    });
    setOpen(true);
  };
  return (
    <>
      <InfoTooltipIcon theme={theme} accessibilityLabel={title} onPress={open} style={iconStyle} />
      <CustomAlertModal
        theme={theme}
        testID="explanation"
        isVisible={isOpen}
        title={title}
        description={description}
        primaryButton={{ title: ok, onPress: close }}
        closeOptions={{ allowBackgroundClose: true, handleClose: close }}
        backHandler={close}
        style={{ title: styles.text, description: styles.text }}
      />
    </>
  );
}

const styles = StyleSheet.create({ text: { textAlign: 'left' } });
