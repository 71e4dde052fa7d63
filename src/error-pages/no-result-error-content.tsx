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

/** A search has found nothing. */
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

/** The same where places are searched for: a filter that lets nothing through is to be changed first. */
export const NoPlacesFound = ({ theme, isFilterApplied, editFilter, backToSearch }: NoPlacesFoundProps) => (
  <NoResultErrorContent
    theme={theme}
    callToActionTitle={isFilterApplied ? 'Edit filter' : 'Back to search'}
    onPress={isFilterApplied ? editFilter : backToSearch}
  />
);

const styles = StyleSheet.create({ content: { paddingTop: 15 } });
