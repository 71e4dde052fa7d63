import { CommonAnalyticsEvent } from '@contracts/analytics/vocabulary';
import type { EServiceApiDomain } from '@contracts/content/content-records';
import { EServiceStatus } from '@contracts/content/content-records';
import { StyleSheet, View } from 'react-native';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { typeToTag } from '@/base/analytics/content-tags';
import { useAppDispatch } from '@/base/hooks';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { AlertBox, BarSelector, Text, TextTypeEnum, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { handleAction } from '@/navigation-action/handle-action';
import { digitalServicesActions } from '../../digital-services-slice';
import { actionOf, itemKeyOf } from './listing-rules';

interface MaintenanceAlertBoxProps {
  /** HTML. Its links open in a web view. */
  bannerMessage: string;
  /** The analytics name of that web view. */
  screenName: string;
  theme?: Theme;
}

function MaintenanceAlertBox({ bannerMessage, screenName, theme }: MaintenanceAlertBoxProps) {
  return (
    <AlertBox type="warning" theme={theme} style={styles.banner}>
      <Text.HtmlBody
        baseTextTypeEnum={TextTypeEnum.H5}
        weight="regular"
        theme={theme}
        onLinkPress={(title, address) =>
          void navigateToWebView(title, address, { canLinkOut: true, startInLoading: true, screenName })
        }
      >
        {bannerMessage}
      </Text.HtmlBody>
    </AlertBox>
  );
}

interface ServiceItemProps {
  item: EServiceApiDomain;
  subGroupName?: string;
  theme?: Theme;
}

/** A service in the list of its group. A tap opens it, and adds it to the recent ones. */
export function ServiceItem({ item, subGroupName, theme }: ServiceItemProps) {
  const dispatch = useAppDispatch();
  const { id, type, title, subtitle, currentStatus, currentBanner } = item;
  const { ViewColors, TextColors } = ThemeSelector.getThemeStyle(theme);
  const isUnderMaintenance = currentStatus === EServiceStatus.MAINTENANCE;

  function open() {
    AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
      content_type: typeToTag[type],
      item_id: id,
      section: subGroupName,
    });
    void dispatch(digitalServicesActions.saveAndFetchRecentAccess(id));
    void handleAction(actionOf(item));
  }
  return (
    <View style={[styles.item, { borderBottomColor: ViewColors.Page.Primary.Border }]}>
      <BarSelector
        {...testPropsWithTestIdByOS(`service-item--${title}`)}
        title={title}
        borders={false}
        disabled={isUnderMaintenance}
        onPress={open}
        theme={theme}
      >
        {!!subtitle && (
          <Text.H5 theme={theme} weight="regular" style={isUnderMaintenance && { color: TextColors.Disabled }}>
            {subtitle}
          </Text.H5>
        )}
      </BarSelector>
      {!!currentBanner && (
        <MaintenanceAlertBox
          bannerMessage={currentBanner}
          screenName={`external@.maintenance_${itemKeyOf(item)}`}
          theme={theme}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, borderBottomWidth: 1 },
  banner: { marginBottom: 20 },
});
