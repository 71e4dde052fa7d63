import type { PreschoolLevel, PreschoolType } from '@contracts/preschool/preschool-enumerations';
import type { PreschoolApiDomain } from '@contracts/preschool/preschool-records';
import { Image, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { useAppDispatch, useAppSelector, useFlag } from '@/base/hooks';
import { ListItem, Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { BookmarkButton } from '../bookmarks/bookmark-button';
import { Place } from '../bookmarks/place';
import { formatAddress, PreschoolTypeDisplay } from '../display/search-display';
import { filterSelector } from '../search-slice';
import { setSelectedPreschoolDetails } from '../selected-preschool-slice';
import { distanceLabel, highestPrice, knownPreschoolType, priceText, serviceLabel } from './result-texts';
import { transformVacancies, Vacancies } from './vacancies';

interface ResultItemProps {
  theme?: Theme;
  filterPreschoolLevel: PreschoolLevel | null;
  filterPreschoolTypes: readonly PreschoolType[];
  preschool: PreschoolApiDomain;
  index: number;
  showVacancy?: boolean;
  /** Called when the centre's details have been loaded, so that its page can open. */
  onItemSelected?: () => void;
  testID?: string;
  accessibilityLabel?: string;
  accessible?: boolean;
}

export function ResultItem(props: ResultItemProps) {
  const { theme, filterPreschoolLevel: level, filterPreschoolTypes, preschool, index, showVacancy = true } = props;
  const { centreCode, centreName, serviceModel, location, vacancies } = preschool;
  const dispatch = useAppDispatch();
  const { serviceType } = useAppSelector(filterSelector);
  const isVacancyHidden = useFlag('PRESCHOOL_SEARCH_HIDE_VACANCY');
  const distance = distanceLabel(preschool);
  const open = () => void dispatch(setSelectedPreschoolDetails(centreCode, distance, props.onItemSelected));
  return (
    <ListItem
      theme={theme}
      identifier={centreCode}
      testID={props.testID}
      accessible={false}
      onPress={open}
      style={styles.row}
    >
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={props.accessibilityLabel}
        accessible={props.accessible}
        onPress={open}
      >
        <Category
          theme={theme}
          preschoolType={knownPreschoolType(serviceModel, filterPreschoolTypes)}
          secondaryText={distance}
        />
        <Place theme={theme} name={centreName} address={formatAddress(location?.centreAddress)} style={styles.place} />
        <Price
          theme={theme}
          price={highestPrice(preschool)}
          serviceLabel={serviceLabel(preschool, { level, serviceType })}
        />
      </TouchableOpacity>
      <View style={styles.bookmark}>
        <BookmarkButton centreCode={centreCode} index={index} />
      </View>
      {showVacancy && !isVacancyHidden && <Vacancies theme={theme} vacancies={transformVacancies(vacancies, level)} />}
    </ListItem>
  );
}

interface CategoryProps {
  theme?: Theme;
  preschoolType?: PreschoolType;
  secondaryText?: string | null;
}

/** The type of the centre, and its distance. */
export function Category({ theme, preschoolType, secondaryText }: CategoryProps) {
  const type = preschoolType && PreschoolTypeDisplay[preschoolType];
  return (
    <View style={styles.category}>
      {type && (
        <>
          <Image source={type.icon} accessible={false} style={styles.icon} />
          <Text.H5 theme={theme} testID="category-title">
            {type.title}
          </Text.H5>
        </>
      )}
      {secondaryText && (
        <Text.H5
          theme={theme}
          testID="category-secondaryTitle"
          style={{ color: ThemeSelector.getThemeStyle(theme).TextColors.Secondary }}
        >
          {type ? `\u00A0•\u00A0${secondaryText}` : secondaryText}
        </Text.H5>
      )}
    </View>
  );
}

interface PriceProps {
  theme?: Theme;
  price?: number;
  serviceLabel?: string;
  style?: StyleProp<ViewStyle>;
}

export function Price({ theme, price, serviceLabel: label, style }: PriceProps) {
  return (
    <View style={[styles.price, style]}>
      <Text.Body theme={theme} weight="semi-bold" testID="price-serviceLabel" style={styles.serviceLabel}>
        {label}
      </Text.Body>
      <Text.H3 theme={theme} weight="bold" testID="price">
        {priceText(price)}
      </Text.H3>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingBottom: 16 },
  bookmark: { position: 'absolute', top: 16, right: ViewStyles.Page.paddingHorizontal },
  // Leaves room for the bookmark button.
  category: {
    minHeight: 24,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    marginRight: 40,
  },
  icon: { width: 16, height: 16, marginRight: 8 },
  place: { marginTop: 4 },
  price: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginVertical: 12 },
  serviceLabel: { flex: 1, marginRight: 16 },
});
