import { CommonAnalyticsEvent, HomepageContentType } from '@contracts/analytics/vocabulary';
import { HomepageComponents } from '@contracts/personalise/homepage-components';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import jgCard from '@/assets/citizen-homepage/jg-card.png';
import zgCard from '@/assets/citizen-homepage/zg-card.png';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { navigateToRoute } from '@/base/root-routes';
import { benefitNavigator } from '@/benefits/benefit-navigator';
import { getDisableAccessibilityProps, Text, Theme } from '@/design-system';
import { generateNameStringWithWrapping } from './name-wrapping';

/** The benefit packages for seniors: `zg` for the younger generation, `jg` for the older one. */
export type GenerationType = 'zg' | 'jg';

interface CardText {
  name: string;
  ktwx: string;
}

interface ECardProps extends CardText {
  type: GenerationType;
}

const theme = Theme.THEME_2;

const ZgText = ({ name, ktwx }: CardText) => (
  <View style={[styles.text, styles.zgText]}>
    <Text.H5
      theme={theme}
      accessibilityLabel={`Zelmora Generation card belonging to ${name}`}
      style={[styles.print, styles.zgPrint]}
    >
      {generateNameStringWithWrapping(name)}
    </Text.H5>
    <Text.XSmall {...getDisableAccessibilityProps()} theme={theme} style={[styles.print, styles.zgPrint]}>
      {ktwx}
    </Text.XSmall>
  </View>
);

const JgText = ({ name, ktwx }: CardText) => (
  <View style={[styles.text, styles.jgText]}>
    <Text.XSmall
      theme={theme}
      weight="semi-bold"
      accessibilityLabel={`Jorvane Generation card belonging to ${name}`}
      style={styles.print}
    >
      {name}
    </Text.XSmall>
    <Text.XSmall {...getDisableAccessibilityProps()} theme={theme} weight="semi-bold" style={styles.print}>
      {ktwx}
    </Text.XSmall>
  </View>
);

const cards = {
  zg: {
    picture: zgCard,
    PrintedText: ZgText,
    analytics: { content_type: HomepageContentType.ZG_CARD, item_id: HomepageComponents.ZG_CARD },
    open: () => navigateToRoute('zgpBenefits'),
  },
  jg: {
    picture: jgCard,
    PrintedText: JgText,
    analytics: { content_type: HomepageContentType.JG_CARD, item_id: HomepageComponents.JG_CARD },
    open: () => void benefitNavigator.benefitsJgp(),
  },
};

/** A card with the senior's name and number on it. It opens their benefit package. */
export function ECard({ name, ktwx, type }: ECardProps) {
  const { picture, PrintedText, analytics, open } = cards[type];
  const press = () => {
    AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, analytics);
    open();
  };
  return (
    <TouchableOpacity accessibilityRole="button" onPress={press} style={styles.card}>
      <Image source={picture} resizeMode="stretch" style={styles.picture} />
      <PrintedText name={name} ktwx={ktwx} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: { width: '100%', aspectRatio: 1.56 },
  picture: { width: '100%', height: '100%' },
  text: { position: 'absolute', bottom: '6%' },
  zgText: { right: '5%', left: '5%' },
  jgText: { left: '5%', width: '39%' },
  print: { textTransform: 'uppercase' },
  zgPrint: { textAlign: 'right' },
});
