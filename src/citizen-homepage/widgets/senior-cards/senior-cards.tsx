/*
 * Fills the shared card with the pictures, translated texts and test ids of three cards for
 * seniors. Two of them open a route when pressed. The third only informs: it has no press handler,
 * and a warning takes the place of its button.
 */
import { StyleSheet } from 'react-native';
import discountsPicture from '@/assets/citizen-homepage/banner-discounts.png';
import eventsPicture from '@/assets/citizen-homepage/banner-events.png';
import schemesPicture from '@/assets/citizen-homepage/banner-schemes.png';
import { navigateToRoute } from '@/base/root-routes';
import { AlertBox, Text, type Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { HomeKeys } from '@/i18n/translation-keys';
import { HomeSimpleCard } from './home-simple-card';

interface SeniorCardProps {
  theme: Theme;
}

/**
 * The translation hooks are called inside the JSX. That works because no condition surrounds them,
 * so they run in the same order on every render.
 */
export function SeniorEventsCard({ theme }: SeniorCardProps) {
  return (
    <HomeSimpleCard
      banner={eventsPicture}
      title={useTranslation(HomeKeys.cardTitleEvents)}
      description={useTranslation(HomeKeys.cardMessageEvents)}
      buttonText={useTranslation(HomeKeys.cardLinkEvents)}
      clickable
      onPress={() => navigateToRoute('events')}
      testID="bannerEvents"
      theme={theme}
    />
  );
}

export function GovernmentSchemesCard({ theme }: SeniorCardProps) {
  return (
    <HomeSimpleCard
      banner={schemesPicture}
      title={useTranslation(HomeKeys.cardTitleGovernmentSchemes)}
      description={useTranslation(HomeKeys.cardMessageGovernmentSchemes)}
      buttonText={useTranslation(HomeKeys.cardLinkGovernmentSchemes)}
      clickable
      onPress={() => navigateToRoute('governmentSchemes')}
      testID="schemes"
      theme={theme}
      style={styles.apart}
    />
  );
}

/**
 * Passes no `buttonText`, since the children replace the button. With `clickable` false, the
 * picture, title and description are greyed out, while the warning gets the plain theme.
 */
export function SeniorDiscountsCard({ theme }: SeniorCardProps) {
  return (
    <HomeSimpleCard
      banner={discountsPicture}
      title={useTranslation(HomeKeys.cardTitleDiscountSeniors)}
      description={useTranslation(HomeKeys.cardMessageDiscountSeniors)}
      clickable={false}
      testID="discount"
      theme={theme}
    >
      <AlertBox type="warning" theme={theme}>
        <Text.Body theme={theme}>
          Most discounts will end on 31 Dec 2020. Please check with merchants for latest update.
        </Text.Body>
      </AlertBox>
    </HomeSimpleCard>
  );
}

/**
 * Keeps a distance of 16 above the schemes card, the only one here that passes a style.
 */
const styles = StyleSheet.create({ apart: { marginTop: 16 } });
