import type { ParentingMoment } from '@contracts/person-data';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { toggleArrayValue } from '@/base/choices';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { navigateToRoute } from '@/base/root-routes';
import { CheckboxItem, Scrollview, type Snackbar, Text, ThemeSelector, ViewStyles } from '@/design-system';
import { deliveryDateText } from '@/expected-delivery/delivery-date';
import { ExpectedDeliveryCard } from '@/expected-delivery/expected-delivery-card';
import { ChangesSavedSnackbar } from '@/profile/preferences/changes-saved-snackbar';
import { getUserInterest, updateUserInterest } from '@/profile/preferences/user-interest-slice';
import { getUserParentingMoments, updateUserParenting } from '@/profile/preferences/user-parenting-slice';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { generateOptions, interestsFor } from './choices';
import { usePreferencesUpload } from './use-preferences-upload';

declare module '@/base/route-params' {
  interface RouteParams {
    /** `title` is the text in the navigation bar, not a translation key. */
    developmentStagesPage: { title: string };
  }
}

/** Lets the user choose the stages of family life that interest them. */
export function DevelopmentStagesPage() {
  usePreferencesUpload();
  return <DevelopmentStagesComponent />;
}

export function DevelopmentStagesComponent() {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const interests = useAppSelector(getUserInterest);
  const stages = useAppSelector(getUserParentingMoments);
  const deliveryDate = deliveryDateText(useAppSelector(userProfileSelectors.getEDD));
  const snackbar = useRef<Snackbar>(null);

  const toggle = (key: ParentingMoment) => {
    const chosen = toggleArrayValue(stages, key);
    snackbar.current?.show();
    dispatch(updateUserParenting(chosen));
    dispatch(updateUserInterest(interestsFor(chosen, interests)));
  };

  const { Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View style={styles.page}>
      <Scrollview theme={theme}>
        <Text.H4 theme={theme} weight="regular" accessibilityRole="header">
          To help us give you better suggestions, select the development stages you’re interested in.
        </Text.H4>
        <ExpectedDeliveryCard
          theme={theme}
          titleComponent={<Text.Body theme={theme}>I'm expecting a baby</Text.Body>}
          expectedDateString={deliveryDate}
          hideSubtitle={!deliveryDate}
          onPress={() => navigateToRoute('expectedDeliveryPage')}
          containerStyle={[styles.card, { borderColor: Border }]}
        />
        {generateOptions().map(({ key, label, subLabel }) => (
          <CheckboxItem
            key={key}
            theme={theme}
            identifier={key}
            label={label}
            subLabel={subLabel}
            selected={stages.includes(key)}
            onSelect={toggle}
          />
        ))}
      </Scrollview>
      <ChangesSavedSnackbar ref={snackbar} theme={theme} animationDuration={400} displayDuration={3200} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  card: { ...ViewStyles.FullWidth, marginVertical: 24, paddingVertical: 16, borderTopWidth: 1, borderBottomWidth: 1 },
});
