import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LocalDate } from '@/base/dates/dates';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { store } from '@/base/store';
import { Card, DatePicker, Scrollview, type Snackbar, Text, ThemeSelector } from '@/design-system';
import { parseDate } from '@/profile/person-data/recordia-dates';
import { ChangesSavedSnackbar } from '@/profile/preferences/changes-saved-snackbar';
import { updatePreferences } from '@/profile/preferences/preference-sync';
import { updateProfileWithSideEffects, userProfileSelectors } from '@/profile/user-profile-slice';
import { LoadingAwareCustomAlertModal } from '@/shared/widgets/loading-aware-custom-alert-modal';
import { toStoredDate } from './delivery-date';
import { ExpectedDeliveryBanner } from './expected-delivery-banner';
import { ExpectedDeliveryCard } from './expected-delivery-card';

const monthsFromNow = (months: number) => parseDate(LocalDate.now().plusMonths(months));

/** Parents-to-be enter their baby's expected date of delivery here, or remove it. */
export function ExpectedDeliveryPage() {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const [selectedDeliveryDate, setSelectedDeliveryDate] = useState(() =>
    parseDate(userProfileSelectors.getEDD(store.getState())),
  );
  const [showRemoveDateModal, setShowRemoveDateModal] = useState(false);
  const snackbar = useRef<Snackbar>(null);

  const updateDate = async (date: Date | null) => {
    setShowRemoveDateModal(false);
    setSelectedDeliveryDate(date);
    dispatch(updateProfileWithSideEffects({ expectedDeliveryDate: toStoredDate(date), expecting: date !== null }));
    await updatePreferences();
    snackbar.current?.show();
  };
  const onUpdateDate = (date: Date | null) => (date ? void updateDate(date) : setShowRemoveDateModal(true));

  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary;
  return (
    <View style={[styles.page, { backgroundColor: Background }]}>
      <Scrollview theme={theme} contentContainerStyle={[styles.content, { backgroundColor: Background }]}>
        <Card.Base theme={theme} style={styles.card}>
          <ExpectedDeliveryCard
            theme={theme}
            hideSubtitle
            hideCaret
            titleComponent={
              <Text.H4 theme={theme} weight="regular">
                Enter your Estimated Date of Delivery (EDD) to receive alerts and recommended information.
              </Text.H4>
            }
            containerStyle={styles.explanation}
          />
          <DatePicker
            theme={theme}
            label="When is your baby due?"
            dateFormat="dd MMM yyyy"
            value={selectedDeliveryDate}
            placeholder="Estimated date of delivery"
            confirmBtnText="Done"
            cancelBtnText="Cancel"
            textCase={selectedDeliveryDate ? 'uppercase' : 'capitalize'}
            allowReset
            minDate={monthsFromNow(-1)}
            maxDate={monthsFromNow(12)}
            updateValue={onUpdateDate}
          />
        </Card.Base>
        {selectedDeliveryDate && (
          <ExpectedDeliveryBanner title={'Resources for parenting,\nfamily support and more.'} />
        )}
      </Scrollview>
      <LoadingAwareCustomAlertModal
        theme={theme}
        isVisible={showRemoveDateModal}
        title="Remove Estimated Delivery Date"
        description="Stop receiving timely alerts and curated content."
        isButtonsInOneRow
        secondaryButton={{ title: 'Cancel', design: 'light', onPress: () => setShowRemoveDateModal(false) }}
        primaryButton={{ title: 'Ok', onPress: () => void updateDate(null) }}
        backHandler={() => setShowRemoveDateModal(false)}
      />
      <ChangesSavedSnackbar ref={snackbar} theme={theme} animationDuration={400} displayDuration={3200} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  content: { paddingHorizontal: 0, paddingTop: 16 },
  card: { paddingTop: 24, paddingBottom: 0 },
  explanation: { paddingHorizontal: 0, marginBottom: 24 },
});
