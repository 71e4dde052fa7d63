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
  loadMore: (type: ListedType) => Promise<void>;
  /** Should always be the same function: a new one renders all cards again. */
  onPressCard: (appointment: AppointmentApiDomain, type: ListedType) => void;
  areCardsClickable: boolean;
  isLoading: boolean;
  /** The name of the person whose appointments are shown. */
  name: string;
  onPressChangeProfile: () => void;
  theme?: Theme;
}

const emptyTexts: Record<ListedType, string> = {
  upcoming: 'You have no upcoming appointments. Explore our services and check back again!',
  past: 'You do not have any past appointments.',
};

/** A tab of the listing, with the upcoming or the past appointments. */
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

/** Not `agencyTransactionId`, which is unique only within an agency. */
const keyOf = ({ id }: AppointmentApiDomain) => `appointment-${id}`;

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
