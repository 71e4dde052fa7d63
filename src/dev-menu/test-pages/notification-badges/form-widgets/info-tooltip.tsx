/*
 * Shows an optional text followed by an info icon, and opens the children in a modal window when
 * the icon is pressed. A single flag connects the two: the icon sets it, and the window's close
 * handlers reset it. The owner isn't told about either.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { type ReactNode, useState } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { CustomAlertModal } from '@/design-system';
import { Colors, FontSizes, LabelStyles } from '@/shared/widgets/app-theme';

interface InfoTooltipProps {
  /** A text before the icon. */
  infoText?: string;
  infoTextStyle?: StyleProp<TextStyle>;
  /**
   * Applied after the default size and colour, so it can replace both.
   */
  iconStyle?: StyleProp<TextStyle>;
  style?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  /** The explanation that the icon opens. */
  children?: ReactNode;
}

/** An icon that opens an explanation. */
export function InfoTooltip(props: InfoTooltipProps) {
  const { infoText, infoTextStyle, iconStyle, style, accessibilityLabel = 'More information', children } = props;
  const [modalIsVisible, setModalIsVisible] = useState(false);
  // Serves the window's close options and its back handler alike, so both ways out reset the same
  // flag.
  const close = () => setModalIsVisible(false);
  // The spaces around the icon belong to the pressable text, so they widen the area that reacts.
  return (
    <>
      <Text style={style}>
        <Text testID="info-text" style={infoTextStyle}>
          {infoText}
        </Text>
        <Text
          testID="info-tooltip"
          accessibilityRole="button"
          accessibilityLabel={accessibilityLabel}
          onPress={() => setModalIsVisible(true)}
          style={LabelStyles.body}
        >
          {'  '}
          <FontAwesome
            name="info-circle"
            testID="info-icon"
            style={[{ fontSize: FontSizes.H3, color: Colors.THEME }, iconStyle]}
          />
          {'  '}
        </Text>
      </Text>
      <CustomAlertModal
        isVisible={modalIsVisible}
        closeOptions={{ allowBackgroundClose: true, handleClose: close }}
        backHandler={close}
      >
        {children}
      </CustomAlertModal>
    </>
  );
}
