import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Scrollview, Theme, ThemeSelector } from '@/design-system';
import { useTexts } from '@/i18n/translate';
import { ZGPKeys } from '@/i18n/translation-keys';
import { Banner } from '../../banner';

/** The package is for seniors. So its pages use the seniors' theme for everybody. */
export const theme = Theme.THEME_2;
const { Background: backgroundColor, Border: borderBottomColor } =
  ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;

interface BenefitsBaseModalProps {
  titleKey: string;
  /** Rendered at full width. Use `contentView` for side padding. */
  children: ReactNode;
}

/** The layout of a page about one part of the package. */
export function BenefitsBaseModal({ titleKey, children }: BenefitsBaseModalProps) {
  const text = useTexts();
  return (
    <Scrollview theme={theme} contentContainerStyle={baseStyle.container}>
      <Banner secondaryTitle={text(ZGPKeys.titleBannerZgp)} title={text(titleKey)} />
      {children}
    </Scrollview>
  );
}

export const baseStyle = StyleSheet.create({
  container: { backgroundColor, paddingHorizontal: 0, paddingTop: 0, paddingBottom: 24 },
  contentView: { backgroundColor, paddingTop: 24, paddingHorizontal: 20 },
  mainSection: { paddingBottom: 24, borderBottomWidth: 1, borderBottomColor },
  /** For headings below the main section. */
  heading: { marginVertical: 24 },
});
