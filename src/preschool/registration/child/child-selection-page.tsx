import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { BlockSelector, BlockSelectorDisabledType, Text } from '@/design-system';
import { PageContainer } from '@/navigation/helpers/page-container';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import type { KeyboardAwareScrollViewHandle } from '@/platform/ui/keyboard-aware-scroll-view';
import { generateAgeString } from '@/profile/person-data/recordia-dates';
import { requestSetSelectedChildKtwx } from '../interest-registration-loading';
import { interestRegistrationSelectors } from '../interest-registration-slice';
import { MessageAlert } from '../registration-alerts';
import type { RegistrationChild } from '../registration-records';
import { hasRegisteredMaxNumOfCentres, isOfEligibleAge, type RegisteredCentresMap } from '../registration-rules';
import { registrationStep, START_PAGE } from '../registration-steps';

/** The reason why a child can't be registered. Undefined if it can. */
function obstacleOf(child: RegistrationChild, registeredCentresMap: RegisteredCentresMap): string | undefined {
  if (!isOfEligibleAge(child)) return 'This child is not within eligible age range.';
  if (hasRegisteredMaxNumOfCentres(child, registeredCentresMap)) {
    return 'You have already indicated interest in a maximum of 10 centres for this child.';
  }
  return undefined;
}

/** The first step. The user selects the child to register. */
export function ChildSelectionPage({ navigation }: RouteScreenProps<'psChildSelectionPage'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const children = useAppSelector(interestRegistrationSelectors.getOrderedChildrenList);
  const registeredCentresMap = useAppSelector(interestRegistrationSelectors.getPreviouslyRegisteredCentresMap);
  usePageInstead(navigation, children.length === 0, START_PAGE);
  const [selected, setSelected] = useState<string>();
  const [message, setMessage] = useState<string>();
  const scrollView = useRef<KeyboardAwareScrollViewHandle>(null);
  useFocusEffect(useCallback(() => scrollView.current?.scrollToPosition(0, 0), []));

  const openNextPage = () => navigation.navigate('psEnrolmentInfoPage');
  return (
    <>
      <PageContainer
        {...registrationStep}
        theme={theme}
        currentStep={1}
        showNextButton={children.some(({ birthCertNo }) => birthCertNo === selected)}
        nextButtonLabel="Next"
        nextButtonOnPressHandler={() => selected && dispatch(requestSetSelectedChildKtwx(selected, openNextPage))}
        setRef={(view) => {
          scrollView.current = view;
        }}
      >
        <Text.H3 theme={theme} accessibilityRole="header">
          Select the child
        </Text.H3>
        <Text.Body theme={theme} style={styles.introduction}>
          Select the child you wish to indicate interest for.
        </Text.Body>
        <View style={styles.children}>
          {children.map((child) => {
            const obstacle = obstacleOf(child, registeredCentresMap);
            return (
              <BlockSelector
                key={child.birthCertNo}
                theme={theme}
                title={child.name}
                secondaryTitle={generateAgeString(child.dob)}
                accessibilityLabel={child.name}
                selected={child.birthCertNo === selected}
                disabled={obstacle ? BlockSelectorDisabledType.clickable : undefined}
                onPress={() => (obstacle ? setMessage(obstacle) : setSelected(child.birthCertNo))}
                style={styles.child}
              />
            );
          })}
        </View>
      </PageContainer>
      <MessageAlert message={message} close={() => setMessage(undefined)} />
    </>
  );
}

const styles = StyleSheet.create({
  introduction: { marginTop: 8, marginBottom: 24 },
  // Pushes the elements below to the bottom of the page.
  children: { flexGrow: 1, gap: 12, marginBottom: 32 },
  child: { flexGrow: 0 },
});
