/*
 * Lists the daily life cards that the directory document has put in the store. DirectorySection
 * decides between placeholder, retry button and cards, so this component only maps the content to
 * tracked cards. The analytics values go to the tracker alone: the card gets no analyticsParams,
 * so a tap on it logs no select_content event.
 */
import { GeneralContentType, GeneralSection } from '@contracts/analytics/vocabulary';
import { StyleSheet } from 'react-native';
import { contructItemIdByTitle } from '@/analytics/item-id';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import { useAppSelector } from '@/base/hooks';
import { digitalServicesSelectors } from '../digital-services-slice';
import { DirectorySection } from './directory-section';
import { RectangleKeyMomentsCard } from './rectangle-key-moments-card';

const TrackedCard = withComponentTracker()(RectangleKeyMomentsCard);

/**
 * Two blocks of height 80 start at 0 and 100, which leaves a gap of 20. A window 390 wide gives
 * blocks 350 wide.
 */
const skeleton = (windowWidth: number) =>
  [0, 100].map((y) => ({ x: 0, y, width: windowWidth - 40, height: 80, radius: 12 }));

/** The cards for daily life, one below the other. */
export function DailyLifeSection() {
  // A section without content counts as an empty list and shows no cards.
  const { content = [] } = useAppSelector(digitalServicesSelectors.getDailyLife);
  return (
    <DirectorySection skeleton={skeleton} retryStyle={styles.retry}>
      {content.map(({ title, subTitle, imageUri, navigationAction }, index) => (
        <TrackedCard
          key={title}
          testID={String(index)}
          title={title}
          subTitle={subTitle}
          imageUri={imageUri}
          navigationAction={navigationAction}
          trackerConfig={{
            isTracking: true,
            analyticsParams: {
              itemId: `DAILY_LIFE_${contructItemIdByTitle(title)}`,
              section: GeneralSection.SERVICE_LANDING,
              contentType: GeneralContentType.SERVICE_BUNDLES,
            },
          }}
        />
      ))}
    </DirectorySection>
  );
}

const styles = StyleSheet.create({
  retry: { marginBottom: 16 },
});
