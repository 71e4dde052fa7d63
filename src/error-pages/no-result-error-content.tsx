import { StyleSheet } from 'react-native';
import notFound from '@/assets/shared/artwork-not-found.png';
import type { Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { AlertsAndPermissionsKeys } from '@/i18n/translation-keys';
import { ErrorPageDisplay } from './error-page-display';

interface NoResultErrorContentProps {
  theme?: Theme;
  onPress: () => void;
  callToActionTitle: string;
}

/** Shown when a search has no results. */
export function NoResultErrorContent({ theme, onPress, callToActionTitle }: NoResultErrorContentProps) {
  return (
    <ErrorPageDisplay
      testID="location-no-results"
      theme={theme}
      imageSource={notFound}
      imageResizeMode="center"
      title={useTranslation(AlertsAndPermissionsKeys.titleNoResultsFound)}
      description={useTranslation(AlertsAndPermissionsKeys.messageNoResultsFound)}
      actionButton={{ title: callToActionTitle, onPress }}
      contentContainerStyle={styles.content}
    />
  );
}

interface NoPlacesFoundProps {
  theme?: Theme;
  isFilterApplied: boolean;
  editFilter: () => void;
  backToSearch: () => void;
}

/** Shown when a search for places has no results. Offers to edit the filter, if there is one. */
export const NoPlacesFound = ({ theme, isFilterApplied, editFilter, backToSearch }: NoPlacesFoundProps) => (
  <NoResultErrorContent
    theme={theme}
    callToActionTitle={isFilterApplied ? 'Edit filter' : 'Back to search'}
    onPress={isFilterApplied ? editFilter : backToSearch}
  />
);

const styles = StyleSheet.create({ content: { paddingTop: 15 } });
