import type { ChildBirthOrder } from '@contracts/rqw/rqw-enumerations';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useRef, useState } from 'react';
import { type Text as PlatformText, StyleSheet, View } from 'react-native';
import { LocalDate } from '@/base/dates/dates';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { Button, Text } from '@/design-system';
import { PageContainer } from '@/navigation/helpers/page-container';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import type { KeyboardAwareScrollViewHandle } from '@/platform/ui/keyboard-aware-scroll-view';
import { HairlineDivider } from '@/shared/widgets/hairline-divider';
import { ordinalOf } from '../child-list';
import {
  addChild,
  getRQWChildParticulars,
  getRQWNextChildBirthOrder,
  hasChildParticulars,
  hasUserParticulars,
  requestUpdateFirstChildBirthOrder,
} from '../rqw-calculator-slice';
import { getErrorMsg } from './child-dates';
import { ChildParticular } from './child-particular';
import { ResetChildOrderModal } from './reset-child-order-modal';
import { useDelayedFocus } from './use-delayed-focus';

const MOST_CHILDREN = 5;

/** The second of three steps. The user enters their children, starting with the oldest one. */
export function ChildParticularPage({ navigation }: RouteScreenProps<'rqwChildParticularsPage'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const children = useAppSelector(getRQWChildParticulars);
  const nextBirthOrder = useAppSelector(getRQWNextChildBirthOrder);
  const hasBirthOrder = useAppSelector(hasChildParticulars);
  const hasEarlierAnswers = useAppSelector(hasUserParticulars);
  const [isBirthOrderListGoing, setBirthOrderListGoing] = useState(false);
  const scrollView = useRef<KeyboardAwareScrollViewHandle>(null);
  const listTop = useRef(0);
  /** Heights instead of positions: browsers don't call `onLayout` when a block has only moved. */
  const childHeights = useRef<number[]>([]);
  const errorMessages = useRef<(PlatformText | null)[]>([]);
  const focusLater = useDelayedFocus();
  usePageInstead(navigation, !hasEarlierAnswers, 'rqwChildBenefitsCalculatorPage');

  const selectBirthOrder = (order: ChildBirthOrder) => {
    setBirthOrderListGoing(true);
    dispatch(requestUpdateFirstChildBirthOrder(order));
  };
  const validateInput = () => {
    const today = LocalDate.now();
    const failing = children.findIndex((child) => getErrorMsg(child, today));
    if (failing < 0) {
      navigation.push('rqwHouseholdParticularsPage');
      return;
    }
    const olderChildren = childHeights.current.slice(0, failing);
    scrollView.current?.scrollToPosition(
      0,
      olderChildren.reduce((top, height) => top + height, listTop.current),
    );
    focusLater({ current: errorMessages.current[failing] ?? null }, 100);
  };

  return (
    <PageContainer
      hasMasthead
      theme={theme}
      header="Enter your child's information"
      totalSteps={3}
      currentStep={2}
      showNextButton={hasBirthOrder}
      nextButtonLabel="Next"
      nextButtonOnPressHandler={validateInput}
      setRef={(view) => {
        scrollView.current = view;
      }}
    >
      <Text.Body theme={theme} style={styles.hint}>
        If you're currently expecting a child, leave the date of birth empty.
      </Text.Body>
      <Text.H4 theme={theme} style={styles.title}>
        Child's birth order
      </Text.H4>
      <View
        testID="content-container"
        onLayout={({ nativeEvent }) => {
          listTop.current = nativeEvent.layout.y;
        }}
      >
        {children.map((child, index) => (
          // Nothing but the position identifies a child.
          <View
            key={index}
            onLayout={({ nativeEvent }) => {
              childHeights.current[index] = nativeEvent.layout.height;
            }}
          >
            <ChildParticular
              theme={theme}
              child={child}
              index={index}
              onSelectBirthOrder={selectBirthOrder}
              onBirthOrderListGone={() => setBirthOrderListGoing(false)}
              errorMsgRef={(message) => {
                errorMessages.current[index] = message;
              }}
            />
            {index < children.length - 1 && <HairlineDivider style={styles.divider} />}
          </View>
        ))}
      </View>
      {hasBirthOrder && children.length < MOST_CHILDREN && (
        <View testID="add-child-section" style={styles.add}>
          <Button
            theme={theme}
            title="Add child"
            accessibilityLabel={`Add ${ordinalOf(children.length + 1)} child`}
            size="small"
            design="tertiary"
            iconLeft={({ style }) => <MaterialIcons name="add" style={style} />}
            debounceInterval={100}
            onPress={() => dispatch(addChild())}
          />
        </View>
      )}
      {/* On iOS, a modal can't open while another one is closing. */}
      <ResetChildOrderModal theme={theme} isVisible={nextBirthOrder !== undefined && !isBirthOrderListGoing} />
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  hint: { marginBottom: 24 },
  title: { marginBottom: 12 },
  divider: { marginBottom: 32 },
  add: { alignItems: 'flex-end', marginBottom: 32 },
});
