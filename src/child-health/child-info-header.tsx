import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import icSwitchAcc from '@/assets/child-health/ic-switch-acc.png';
import { followAppState } from '@/base/app-listeners';
import { Logger } from '@/base/logger';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { CustomAlertModal, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { os } from '@/platform/device';
import type { UserChild } from '@/profile/person-data/recordia-person';
import { AppButton } from '@/shared/widgets/app-buttons';
import { LoadingIndicator } from '@/shared/widgets/loading-indicator';
import { ChildInfo } from './child-info';
import { SwitchChildModal } from './switch-child-modal';

interface Props {
  childrenList: readonly UserChild[];
  /** Undefined while the children are being loaded. */
  selectedChildBirthCert?: string;
  isLoading: boolean;
  /** On iOS, this is called with the last selected child again whenever the modal closes. */
  updateSelectedChild: (child: UserChild) => void;
  theme?: Theme;
}

/** Shows whose health data is on the page. A parent of several children can select another one. */
export function ChildInfoHeader(props: Props) {
  const { childrenList, selectedChildBirthCert, isLoading, updateSelectedChild, theme } = props;
  const [isModalOpen, setModalOpen] = useState(false);
  const chosen = useRef<UserChild>(undefined);
  const selectedChild = childrenList.find(({ birthCertNo }) => birthCertNo === selectedChildBirthCert);
  const isLost = !isLoading && !selectedChild;

  useEffect(() => {
    if (isLost) Logger.warn('No selected child found (should not reach here)');
  }, [isLost]);
  useEffect(
    () =>
      followAppState((_previous, next) => {
        if (next === 'background') setModalOpen(false);
      }),
    [],
  );

  const closeModal = () => setModalOpen(false);
  const handOver = () => {
    if (chosen.current) updateSelectedChild(chosen.current);
  };
  const onSwitch = (child: UserChild) => {
    chosen.current = child;
    closeModal();
    // On iOS, an alert couldn't open while the modal is closing, so `onModalHide` does this.
    if (os !== 'ios') handOver();
  };

  if (isLoading) {
    return (
      <View style={styles.loading}>
        <LoadingIndicator testID="loading-view" size="small" />
      </View>
    );
  }
  if (!selectedChild) return null;
  const { Background: backgroundColor, Border: borderColor } =
    ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View
      {...testPropsWithTestIdByOS('child-info-container')}
      style={[styles.header, { backgroundColor, borderColor }]}
    >
      <View style={styles.child}>
        <ChildInfo child={selectedChild} theme={theme} />
      </View>
      {childrenList.length > 1 && <SwitchChildButton onPress={() => setModalOpen(true)} />}
      <CustomAlertModal
        theme={theme}
        isVisible={isModalOpen}
        backHandler={closeModal}
        onModalHide={handOver}
        testID="switch-child-modal"
        style={{ containerStyle: styles.modal }}
      >
        <SwitchChildModal
          selectedChildBirthCert={selectedChild.birthCertNo}
          {...{ childrenList, onSwitch, closeModal, theme }}
        />
      </CustomAlertModal>
    </View>
  );
}

export const SwitchChildButton = ({ onPress }: { onPress: () => void }) => (
  <AppButton
    accessibilityLabel="Switch child"
    testID="switch-child-btn"
    title=""
    iconImageSrc={icSwitchAcc}
    onPress={onPress}
    viewStyle={styles.button}
  />
);

const styles = StyleSheet.create({
  loading: { height: 80 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: ViewStyles.Page.paddingHorizontal,
    paddingVertical: 16,
    borderBottomWidth: 1,
  },
  child: { flex: 1, marginRight: 12 },
  button: { borderWidth: 0, backgroundColor: 'transparent', paddingHorizontal: 0, marginRight: -8 },
  modal: { paddingHorizontal: 20, paddingTop: 40, paddingBottom: 24 },
});
