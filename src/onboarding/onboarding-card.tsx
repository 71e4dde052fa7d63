import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import accessAnimation from '@/assets/onboarding/access.json';
import accessPicture from '@/assets/onboarding/access.png';
import getNotifiedAnimation from '@/assets/onboarding/get-notified.json';
import getNotifiedPicture from '@/assets/onboarding/get-notified.png';
import manageAnimation from '@/assets/onboarding/manage.json';
import managePicture from '@/assets/onboarding/manage.png';
import personaliseAnimation from '@/assets/onboarding/personalise.json';
import personalisePicture from '@/assets/onboarding/personalise.png';
import secondaryLogo from '@/assets/onboarding/secondary-logo.png';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import type { AnimationDocument } from '@/platform/vector-animation';

interface OnboardingCardContent {
  key: string;
  title?: string;
  /** Without a subtitle, the card shows a text with the product's logo. */
  subtitle?: string;
  animation: () => AnimationDocument;
  /** The last frame of the animation, for phones that play no animations. */
  picture: ImageSourcePropType;
}

/** Width divided by height, the same for all animations. */
export const SCENE_SHAPE = 360 / 300;

export const onboardingCards: readonly OnboardingCardContent[] = [
  {
    key: 'access',
    title: 'Access',
    subtitle: 'Multiple e-services at your fingertips,\nwith just one app.',
    animation: () => accessAnimation,
    picture: accessPicture,
  },
  {
    key: 'manage',
    title: 'Manage',
    subtitle: 'All your government applications,\ndeadlines and appointments.',
    animation: () => manageAnimation,
    picture: managePicture,
  },
  {
    key: 'get-notified',
    title: 'Get notified',
    subtitle: 'About the latest government\nschemes, benefits and events.',
    animation: () => getNotifiedAnimation,
    picture: getNotifiedPicture,
  },
  { key: 'personalise', animation: () => personaliseAnimation, picture: personalisePicture },
];

interface OnboardingCardProps {
  content: OnboardingCardContent;
  theme?: Theme;
  /** The animation or picture below the text. */
  children: ReactNode;
}

export function OnboardingCard({ content: { title, subtitle }, theme, children }: OnboardingCardProps) {
  const { h1, h4 } = ThemeSelector.getThemeStyle(theme).TextStyles;
  // All cards reserve the same height for their texts, so that the animations don't jump up and down.
  const minHeight = (h1.lineHeight ?? 0) + TITLE_GAP + 2 * (h4.lineHeight ?? 0);
  return (
    <View>
      <View style={[styles.words, { minHeight }]}>
        {title && (
          <Text.H1 theme={theme} accessibilityRole="header" style={styles.title}>
            {title}
          </Text.H1>
        )}
        {subtitle ? (
          <Text.H4 theme={theme} weight="regular" style={styles.centred}>
            {subtitle}
          </Text.H4>
        ) : (
          <ProductWords theme={theme} />
        )}
      </View>
      {children}
    </View>
  );
}

function ProductWords({ theme }: { theme?: Theme }) {
  return (
    <>
      <View style={styles.logoLine}>
        <Text.H4 theme={theme} weight="regular">
          Get the most out of
        </Text.H4>
        <Image source={secondaryLogo} accessibilityLabel="Kindora" style={styles.logo} />
      </View>
      <Text.H4 theme={theme} weight="regular" style={styles.centred}>
        {'with personalised e-services\nand information.'}
      </Text.H4>
    </>
  );
}

const TITLE_GAP = 4;

const styles = StyleSheet.create({
  words: { justifyContent: 'center', marginBottom: 16 },
  title: { textAlign: 'center', marginBottom: TITLE_GAP },
  centred: { textAlign: 'center' },
  logoLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  // As wide as two spaces.
  logo: { width: 78, height: 19, marginLeft: 8 },
});
