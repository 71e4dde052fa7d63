import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import placeholder from '@/assets/explore/placeholder.png';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { navigateToRoute } from '@/base/root-routes';
import { Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { deliveryDateText } from '@/expected-delivery/delivery-date';
import { ExpectedDeliveryCard } from '@/expected-delivery/expected-delivery-card';
import { RemoteImage } from '@/platform/ui/remote-image';
import { updatePreferences } from '@/profile/preferences/preference-sync';
import { isExpiredEdd } from '@/profile/profile-helpers';
import { userProfileActions, userProfileSelectors } from '@/profile/user-profile-slice';
import type { ServiceListing } from '../../service-listing';

/** The group for parents. Its page also shows the expected delivery date. */
const PARENTING_GROUP = 'category-6';

/** Shows the expected delivery date. A date that is long past is deleted, also from the user's stored preferences. */
function DeliveryDate({ theme }: { theme?: Theme }) {
  const dispatch = useAppDispatch();
  const expectedDeliveryDate = useAppSelector(userProfileSelectors.getEDD);
  useEffect(() => {
    if (!isExpiredEdd(expectedDeliveryDate)) return;
    dispatch(userProfileActions.updateProfileWithSideEffects({ expecting: false, expectedDeliveryDate: null }));
    void updatePreferences();
  }, [expectedDeliveryDate, dispatch]);

  const expectedDateString = deliveryDateText(expectedDeliveryDate);
  return (
    <ExpectedDeliveryCard
      theme={theme}
      expectedDateString={expectedDateString}
      onPress={() => navigateToRoute('expectedDeliveryPage')}
      subtitleStyle={!expectedDateString && styles.question}
      containerStyle={styles.deliveryDate}
    />
  );
}

type ServiceHeaderProps = Pick<ServiceListing, 'id' | 'name' | 'description' | 'backgroundImageUrl'> & {
  theme?: Theme;
};

/** The picture, name and description of a group. */
export function ServiceHeader({ id, name, description, backgroundImageUrl, theme }: ServiceHeaderProps) {
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View>
      <RemoteImage source={{ uri: backgroundImageUrl }} placeholder={placeholder} style={styles.picture} />
      <View style={[styles.texts, { backgroundColor: Background, borderBottomColor: Border }]}>
        <Text.H1 theme={theme} accessibilityRole="header">
          {name}
        </Text.H1>
        <Text.H4 theme={theme} weight="regular" style={styles.description}>
          {description}
        </Text.H4>
      </View>
      {id === PARENTING_GROUP && <DeliveryDate theme={theme} />}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: 128 },
  texts: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingVertical: 24, borderBottomWidth: 1 },
  description: { marginTop: 8 },
  deliveryDate: { paddingVertical: 16 },
  question: { marginTop: 4 },
});
