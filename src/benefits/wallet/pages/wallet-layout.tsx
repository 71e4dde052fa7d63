import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { AlertBox, Text, type Theme } from '@/design-system';
import { RetrySection } from '@/shared/widgets/retry-section';
import { Banner, type BannerProps } from '../../banner';
import { Section } from '../../pages/section';
import type { useWallet, Wallet } from './use-wallet';

interface WalletLayoutProps extends Pick<ReturnType<typeof useWallet>, 'wallet' | 'hasLoaded' | 'load'> {
  theme: Theme;
  benefitId: string;
  banner: BannerProps;
  description: string;
  link?: { text: string; onPress: () => void };
  /** Renders the alerts and the balance. */
  children: (wallet: Wallet) => ReactNode;
  footer: (wallet: Wallet) => ReactNode;
}

/** The layout of a wallet page. It is empty until the first load has ended, and offers a retry if that has failed. */
export function WalletLayout(props: WalletLayoutProps) {
  const { wallet, hasLoaded, load, theme, benefitId, banner, description, link, children, footer } = props;
  if (!wallet && !hasLoaded) return null;
  return (
    <>
      <Banner {...banner} theme={theme} testID={`${benefitId}-banner`} />
      <Section theme={theme} style={[styles.section, !wallet && styles.withoutFooter]}>
        <Text.Body theme={theme}>{description}</Text.Body>
        {link && (
          <Text.Hyperlink theme={theme} onPress={link.onPress} style={styles.link}>
            {link.text}
          </Text.Hyperlink>
        )}
        {wallet && !wallet.error ? (
          children(wallet)
        ) : (
          <RetrySection isSubComponent theme={theme} onRefresh={load} containerStyle={styles.apart} />
        )}
        {wallet && <View style={styles.apart}>{footer(wallet)}</View>}
      </Section>
    </>
  );
}

interface WalletAlertProps {
  theme: Theme;
  /** The text inside gets the same id with the suffix "-text". */
  testID: string;
  children: ReactNode;
}

export const WalletAlert = ({ theme, testID, children }: WalletAlertProps) => (
  <AlertBox {...testPropsWithTestIdByOS(testID)} type="warning" theme={theme} style={walletStyles.alert}>
    <Text.Body {...testPropsWithTestIdByOS(`${testID}-text`)} theme={theme}>
      {children}
    </Text.Body>
  </AlertBox>
);

/** Spacing between the elements of a wallet page. */
export const walletStyles = StyleSheet.create({ alert: { marginTop: 16 }, button: { marginTop: 16 } });

const styles = StyleSheet.create({
  section: { paddingTop: 24, paddingHorizontal: 20 },
  withoutFooter: { paddingBottom: 24 },
  link: { marginTop: 16 },
  apart: { marginTop: 24 },
});
