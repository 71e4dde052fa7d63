import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { type PaymentMaintenance, PaymentSystem } from '@/benefits/wallet/payment-maintenance';
import { AlertBox, Text, TextTypeEnum, type Theme, ThemeSelector } from '@/design-system';
import { type MaintenanceNotice, maintenanceNotices, maintenanceText } from './maintenance-notices';

interface MaintenanceMessageProps extends MaintenanceNotice {
  theme?: Theme;
  styles?: StyleProp<TextStyle>;
}

/** When which codes can't be paid by. */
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
  /** Of each box. */
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  paynow?: PaymentMaintenance;
  nets?: PaymentMaintenance;
}

/** A box for each rail that is down or about to go down, or one for both. */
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
