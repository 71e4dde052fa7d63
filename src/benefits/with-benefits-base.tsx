import type { QELLanguage } from '@contracts/core/language';
import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getLanguage, getTheme } from '@/base/profile-state';
import { Scrollview, type Theme } from '@/design-system';

const baseStyle = StyleSheet.create({
  /** For the scroll view's content. There is no padding, since a full-width banner comes first. */
  container: { backgroundColor: 'transparent', paddingHorizontal: 0, paddingTop: 0 },
  /** For a page's main block. */
  contentView: { paddingTop: 24, paddingHorizontal: 20 },
  /** For a link below a block. */
  hyperlinkView: { marginTop: 16, marginBottom: 24 },
});

export interface BenefitsBaseProps {
  baseStyle: typeof baseStyle;
  theme: Theme;
  languageCode: QELLanguage;
}

/** Wraps a page in a scroll view, and passes it the user's theme and language. */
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
