import type { QELLanguage } from '@contracts/core/language';
import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getLanguage, getTheme } from '@/base/profile-state';
import { Scrollview, type Theme } from '@/design-system';

const baseStyle = StyleSheet.create({
  /** Of the scroll view's content, which begins with a banner. */
  container: { backgroundColor: 'transparent', paddingHorizontal: 0, paddingTop: 0 },
  /** Of a page's main block. */
  contentView: { paddingTop: 24, paddingHorizontal: 20 },
  /** Of a link below a block. */
  hyperlinkView: { marginTop: 16, marginBottom: 24 },
});

export interface BenefitsBaseProps {
  baseStyle: typeof baseStyle;
  theme: Theme;
  languageCode: QELLanguage;
}

/** Puts a page into a scroll view, and hands it the user's theme and language. */
export const withBenefitsBase = <Own extends object>(Page: ComponentType<Own & BenefitsBaseProps>) =>
  function BenefitsBase(props: Own) {
    const theme = useAppSelector(getTheme);
    const languageCode = useAppSelector(getLanguage);
    return (
      <Scrollview theme={theme} contentContainerStyle={baseStyle.container}>
        <Page {...props} baseStyle={baseStyle} theme={theme} languageCode={languageCode} />
      </Scrollview>
    );
  };
