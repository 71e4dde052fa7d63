import type { AppointmentApiDomain } from '@contracts/appointment/appointment-records';
import { useCallback } from 'react';
import { type ListRenderItemInfo, ScrollView, StyleSheet, View } from 'react-native';
import { PaginatedFlatList, Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { NoListView } from '@/shared/widgets/no-list-view';
import { AppointmentCard } from './appointment-card';
import { transformAppointmentSummaryToAppointmentCardProps } from './appointment-texts';
import type { ListedType } from './appointments-slice';
import { ProfileDisplay } from './profile-display';

interface Props {
  type: ListedType;
  list: readonly AppointmentApiDomain[];
  /** Asks for the next page. */
  loadMore: (type: ListedType) => Promise<void>;
  /** Cards are kept while it stays the same function. */
  onPressCard: (appointment: AppointmentApiDomain, type: ListedType) => void;
  areCardsClickable: boolean;
  isLoading: boolean;
  /** Of the profile whose appointments these are. */
  name: string;
  onPressChangeProfile: () => void;
  theme?: Theme;
}

const emptyTexts: Record<ListedType, string> = {
  upcoming: 'You have no upcoming appointments. Explore our services and check back again!',
  past: 'You do not have any past appointments.',
};

/** One tab of the listing. */
export function AppointmentCardList(props: Props) {
  const { type, list, isLoading, name, onPressChangeProfile, theme } = props;
  return (
    <View style={styles.tab}>
      <ProfileDisplay isLoading={isLoading} name={name} onPressChangeProfile={onPressChangeProfile} theme={theme} />
      {!isLoading &&
        (list.length > 0 ? (
          <Cards {...props} />
        ) : (
          <ScrollView contentContainerStyle={styles.empty}>
            <NoListView
              theme={theme}
              headerText="No appointments found"
              bodyText={emptyTexts[type]}
              testID="appointment"
            />
          </ScrollView>
        ))}
    </View>
  );
}

const keyOf = ({ agencyTransactionId }: AppointmentApiDomain) => `appointment-${agencyTransactionId}`;

function Cards({ type, list, loadMore, onPressCard, areCardsClickable, theme }: Props) {
  const { Border } = ThemeSelector.getThemeStyle(theme).ComponentColors.Card.Primary;
  const renderItem = useCallback(
    ({ item, index }: ListRenderItemInfo<AppointmentApiDomain>) => (
      <AppointmentCard
        {...transformAppointmentSummaryToAppointmentCardProps(item)}
        clickable={areCardsClickable}
        onPress={() => onPressCard(item, type)}
        theme={theme}
        isSenior={theme === Theme.THEME_2}
        styles={{ container: { borderBottomWidth: 1, borderColor: Border } }}
        testID={`appointment-${type}-${index}-${item.isUnread ? 'unread' : 'read'}`}
      />
    ),
    [type, onPressCard, areCardsClickable, theme, Border],
  );
  return (
    <PaginatedFlatList
      testID={`appointment-list-${type}`}
      data={list}
      keyExtractor={keyOf}
      onLoadMoreData={() => loadMore(type)}
      renderItem={renderItem}
    />
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  empty: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingBottom: 40 },
});
