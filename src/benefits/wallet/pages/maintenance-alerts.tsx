import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { type PaymentMaintenance, PaymentSystem } from '@/benefits/wallet/payment-maintenance';
import { AlertBox, Text, TextTypeEnum, type Theme, ThemeSelector } from '@/design-system';
import { type MaintenanceNotice, maintenanceNotices, maintenanceText } from './maintenance-notices';

interface MaintenanceMessageProps extends MaintenanceNotice {
  theme?: Theme;
  styles?: StyleProp<TextStyle>;
}

/** Tells which QR codes can't be used for payments, and when. */
export const MaintenanceMessage = ({ theme, styles, ...notice }: MaintenanceMessageProps) => (
  <View {...testPropsWithTestIdByOS(`${notice.type}-maintenance-alert-box-text`)}>
    <Text.Html
      theme={theme}
      baseTextTypeEnum={TextTypeEnum.FORM}
      style={[ThemeSelector.getThemeStyle(theme).TextStyles.body, styles]}
    >
      {maintenanceText(notice)}
    </Text.Html>
  </View>
);

interface MaintenanceAlertsProps {
  theme?: Theme;
  /** Applied to each box. */
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  paynow?: PaymentMaintenance;
  nets?: PaymentMaintenance;
}

/** Shows a warning for each payment system that is or will soon be down. If both are down, they share one. */
export const MaintenanceAlerts = ({ theme, containerStyle, textStyle, paynow, nets }: MaintenanceAlertsProps) =>
  maintenanceNotices(paynow, nets).map((notice) => {
    const name = notice.type === 'BOTH' ? `${PaymentSystem.PAYNOW}-${PaymentSystem.OCBC_NETS}` : notice.type;
    return (
      <AlertBox
        key={notice.type}
        {...testPropsWithTestIdByOS(`${name}-maintenance-alert-box`)}
        type="warning"
        theme={theme}
        style={containerStyle}
      >
        <MaintenanceMessage {...notice} theme={theme} styles={textStyle} />
      </AlertBox>
    );
  });
