import type { CraiServiceTypeCode } from '@contracts/crai/crai-enumerations';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { withChoice } from '@/base/choices';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { BlockButton, SelectableIconBlockSelector, Text } from '@/design-system';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { MastheadScrollview } from '@/navigation/helpers/page-masthead';
import { categoryDescriptions } from './categories-description-modal';
import { CategorySelectorDisplay } from './crai-display';
import { resetCraiSearch, updatePrefilter } from './crai-search-slice';
import { APPROVED_EXPENSES_URL } from './web-addresses';

const TITLE = 'Select the categories of Approved Institutions';

/** The first page of a search: the user chooses categories. Opening the page resets the previous search. */
export function CRAICategoriesPage({ navigation }: RouteScreenProps<'craiCategoriesPage'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const [selectedCategories, setSelectedCategories] = useState<readonly CraiServiceTypeCode[]>([]);

  useEffect(() => {
    dispatch(resetCraiSearch());
    return () => {
      dispatch(updatePrefilter({ serviceTypeCodes: [] }));
    };
  }, [dispatch]);

  const search = () => {
    dispatch(updatePrefilter({ serviceTypeCodes: selectedCategories }));
    navigation.navigate('craiSearchPage');
  };
  return (
    <MastheadScrollview theme={theme} title={TITLE}>
      <Text.H1 theme={theme} accessibilityRole="header">
        {TITLE}
      </Text.H1>
      <View style={styles.links}>
        <Text.Hyperlink
          theme={theme}
          testID="learn-more-category"
          accessibilityRole="link"
          onPress={() => navigation.navigate('basicModal', categoryDescriptions)}
        >
          Learn more about each category
        </Text.Hyperlink>
        <Text.Hyperlink
          theme={theme}
          testID="view-expenses-list"
          accessibilityRole="link"
          onPress={() => void navigateToWebView('Approved Expenses', APPROVED_EXPENSES_URL)}
        >
          View list of approved expenses
        </Text.Hyperlink>
      </View>
      <View style={styles.tiles}>
        {CategorySelectorDisplay.map(({ key, displayProps: { label, icon } }) => (
          <SelectableIconBlockSelector
            key={key}
            theme={theme}
            testID={key}
            title={label}
            selectedImageSource={icon}
            unselectedImageSource={icon}
            selected={selectedCategories.includes(key)}
            onPress={(isSelected) => setSelectedCategories((chosen) => withChoice(chosen, key, isSelected))}
          />
        ))}
      </View>
      {selectedCategories.length > 0 && (
        <BlockButton theme={theme} title="Next" testID="nextButton" onPress={search} style={styles.next} />
      )}
    </MastheadScrollview>
  );
}

const styles = StyleSheet.create({
  links: { alignItems: 'flex-start', gap: 12, marginTop: 16, marginBottom: 24 },
  tiles: { gap: 12 },
  next: { marginTop: 32 },
});
