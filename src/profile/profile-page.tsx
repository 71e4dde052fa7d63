import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { TrackedScrollview } from '@/analytics/tracked-scrollview';
import { type Theme, ThemeSelector } from '@/design-system';
import { withPageMasthead } from '@/navigation/helpers/page-masthead';
import { ProfileHeader } from './profile-header';

interface ProfilePageProps {
  theme?: Theme;
  title: string;
  /** Replaces the default header. */
  header?: ReactNode;
  children?: ReactNode;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

const TrackedPage = withPageMasthead(TrackedScrollview);

/** The layout of the profile's pages: a header, then cards. On a tracked page, the cards' impressions are counted. */
export function ProfilePage({ theme, title, header, children, contentContainerStyle }: ProfilePageProps) {
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary;
  return (
    <TrackedPage
      theme={theme}
      title={title}
      contentContainerStyle={[styles.page, { backgroundColor: Background }, contentContainerStyle]}
    >
      {header ?? <ProfileHeader theme={theme} title={title} withShadow />}
      {children}
    </TrackedPage>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 0, gap: 24 } });
