import { useState } from 'react';
import {
  ActivityIndicator,
  Image,
  type LayoutChangeEvent,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
} from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { getLanguage, getTheme } from '@/base/profile-state';
import { reasonOf } from '@/base/unknown-values';
import { benefitsActions } from '@/benefits/benefits-actions';
import { AccessibilityOnly, Button, GradientBackground, Text, ThemeSelector } from '@/design-system';
import type { BenefitSupportItem } from './benefit-support-view-model';

interface VoucherCardProps {
  data: BenefitSupportItem;
  testID: string;
  onCardPress: () => void;
  /** Called with the height that the card's own texts need. */
  setMaxcardHeight: (height: number) => void;
  setMaxTitleHeight: (height: number) => void;
  /** The minimum height of all cards, so that they end at the same height. */
  cardHeight?: number;
  titleHeight?: number;
  /** For screen readers, which read it out before the card. For example "1 of 4, ". */
  listOrderAccessibility?: string;
}

const GRADIENT = ['#D3E3FF', '#E6DDFB'];

const heightOf = (tell: (height: number) => void) => (event: LayoutChangeEvent) =>
  tell(event.nativeEvent.layout.height);

const PressableFrame = (props: TouchableOpacityProps) => <TouchableOpacity accessibilityRole="button" {...props} />;

/** The card of a benefit, with its balance and expiry date. */
export const VoucherCard = withComponentTracker()(function VoucherCard(props: VoucherCardProps) {
  const { data, testID, onCardPress, cardHeight, titleHeight, listOrderAccessibility = '' } = props;
  const theme = useAppSelector(getTheme);
  const { refreshing, refresh } = useBenefitRefresh(data.id);
  const { ViewColors, ComponentColors } = ThemeSelector.getThemeStyle(theme);
  const isOutOfOrder = Boolean(data.error || data.deactivated);
  // A card with an error contains a button, so it can't be a button itself.
  const Frame = data.error ? View : PressableFrame;
  const borderColor = isOutOfOrder ? ComponentColors.AlertBox.Warning.Border : ViewColors.Page.Primary.Border;
  return (
    <View>
      <Frame disabled={isOutOfOrder} onPress={onCardPress} testID={`${testID}-card`}>
        <AccessibilityOnly accessibilityLabel={listOrderAccessibility} />
        <GradientBackground colors={GRADIENT} startX={0} startY={0} endX={1} endY={1} style={styles.card}>
          <View style={{ minHeight: titleHeight }}>
            <View onLayout={heightOf(props.setMaxTitleHeight)} style={styles.title}>
              <Text.Body
                theme={theme}
                weight="bold"
                accessibilityLabel={data.accessibilityLabel}
                style={styles.titleText}
              >
                {data.dataTitle}
              </Text.Body>
              {data.logoImageSource && (
                <Image source={data.logoImageSource} resizeMode="contain" accessible={false} style={styles.logo} />
              )}
            </View>
          </View>
          <View
            style={[
              styles.box,
              { minHeight: cardHeight, borderColor, backgroundColor: ViewColors.Page.Primary.Background },
            ]}
          >
            <View onLayout={heightOf((height) => props.setMaxcardHeight(height + BOX_FRAME))}>
              <Details data={data} onRefresh={refresh} />
            </View>
          </View>
        </GradientBackground>
      </Frame>
      {refreshing && (
        <View style={styles.overlay}>
          <ActivityIndicator />
        </View>
      )}
    </View>
  );
});

function useBenefitRefresh(id: string) {
  const dispatch = useAppDispatch();
  const language = useAppSelector(getLanguage);
  const [refreshing, setRefreshing] = useState(false);
  async function refresh() {
    setRefreshing(true);
    try {
      await dispatch(benefitsActions.getBenefitsDetailsRequest(language, false, [id], false));
    } catch (error) {
      Logger.debug(`The benefit ${id} was not refreshed: ${reasonOf(error)}`);
    }
    setRefreshing(false);
  }
  return { refreshing, refresh };
}

interface DetailsProps {
  data: BenefitSupportItem;
  onRefresh: () => unknown;
}

function Details({ data, onRefresh }: DetailsProps) {
  const theme = useAppSelector(getTheme);
  const { id } = data;
  if (data.error) {
    return (
      <>
        <Text.Body theme={theme} testID={`${id}-error`} style={styles.failure}>
          Something went wrong
        </Text.Body>
        <Button
          design="secondary"
          size="small"
          title="Try again"
          theme={theme}
          onPress={onRefresh}
          testID={`${id}-refresh-btn`}
        />
      </>
    );
  }
  if (data.deactivated) {
    return (
      <Text.Body theme={theme} testID={`${id}-suspended`}>
        Credits suspended
      </Text.Body>
    );
  }
  return (
    <>
      <Text.XSmall theme={theme} testID={`${id}-subtitle`}>
        {data.subTitle}
      </Text.XSmall>
      <Text.H1 theme={theme} weight="bold" numberOfLines={1} adjustsFontSizeToFit testID={`${id}-balance`}>
        {data.amountLabel}
      </Text.H1>
      <View style={styles.expiry}>
        {data.expiry && data.isExpiringInOneMonth && <View style={styles.dot} />}
        <Text.XSmall theme={theme} testID={`${id}-expiry-label`} style={styles.expiryText}>
          {data.expiry ?? 'No expiry date'}
        </Text.XSmall>
      </View>
    </>
  );
}

const PADDING = 12;
const BORDER = 1;
const BOX_FRAME = 2 * (PADDING + BORDER);

const styles = StyleSheet.create({
  card: { padding: 8, borderRadius: 12, marginRight: 12 },
  title: { flexDirection: 'row', alignItems: 'center', padding: 8 },
  titleText: { flex: 1 },
  logo: { width: 46, height: 46, marginLeft: 4 },
  box: { padding: PADDING, borderWidth: BORDER, borderRadius: 8 },
  failure: { marginBottom: 12 },
  expiry: { flexDirection: 'row', alignItems: 'center' },
  expiryText: { flex: 1 },
  dot: { width: 8, height: 8, borderRadius: 4, marginRight: 6, backgroundColor: '#C60000' },
  overlay: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    right: 12,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFFB3',
  },
});
