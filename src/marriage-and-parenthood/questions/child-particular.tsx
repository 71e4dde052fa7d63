import { ChildBirthOrder } from '@contracts/rqw/rqw-enumerations';
import { type ComponentRef, type Ref, useRef } from 'react';
import { type Text as PlatformText, StyleSheet, type TouchableOpacity, View } from 'react-native';
import { toDeviceDate, toLocalDate } from '@/base/dates/date-helpers';
import { LocalDate } from '@/base/dates/dates';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { DatePicker, Dropdown, DropdownBlockSelector, type Theme } from '@/design-system';
import type { ChildParticular as Child } from '../child-list';
import {
  getRQWChildParticulars,
  getRQWFirstFifthChildIndex,
  getRQWMinDobOfAllFifthChildren,
  updateChild,
} from '../rqw-calculator-slice';
import { BirthOrderBlock } from './birth-order-block';
import { getErrorMsg, getMaxDob, getMinDob } from './child-dates';
import { dateFormatter, getChildBirthOrderDisplayLabel } from './display-labels';
import { useDelayedFocus } from './use-delayed-focus';

interface ChildParticularProps {
  child: Child;
  index: number;
  /** Only called for the first child. The other birth orders follow from it. */
  onSelectBirthOrder: (order: ChildBirthOrder) => void;
  onBirthOrderListGone: () => void;
  errorMsgRef: Ref<PlatformText>;
  theme: Theme;
}

export function ChildParticular(props: ChildParticularProps) {
  const { child, index, onSelectBirthOrder, onBirthOrderListGone, errorMsgRef, theme } = props;
  const selector = useRef<ComponentRef<typeof TouchableOpacity>>(null);
  const focusLater = useDelayedFocus();
  const label = getChildBirthOrderDisplayLabel(child.order);

  const selectBirthOrder = (order: ChildBirthOrder) => {
    onSelectBirthOrder(order);
    focusLater(selector, 100);
  };
  return (
    <View testID="child-particular-section">
      <View testID="birth-order-section" style={styles.birthOrder}>
        {index === 0 ? (
          <Dropdown
            theme={theme}
            data={ChildBirthOrder.fn.values()}
            keyExtractor={String}
            valueExtractor={getChildBirthOrderDisplayLabel}
            optionCase="capitalize"
            selected={child.order}
            accessibilityLabel="Child's birth order"
            // Screen readers read the label in place of the text inside, so they need the selected order as a value.
            selectorUI={
              <DropdownBlockSelector ref={selector} placeholder="Select" aria-valuetext={label || 'Select'} />
            }
            updateValue={selectBirthOrder}
            onDismiss={onBirthOrderListGone}
          />
        ) : (
          <BirthOrderBlock theme={theme} title={label} />
        )}
      </View>
      {child.order !== undefined && (
        <BirthDate child={child} index={index} label={label} errorMsgRef={errorMsgRef} theme={theme} />
      )}
    </View>
  );
}

type BirthDateProps = Pick<ChildParticularProps, 'child' | 'index' | 'errorMsgRef' | 'theme'> & { label: string };

function BirthDate({ child, index, label, errorMsgRef, theme }: BirthDateProps) {
  const dispatch = useAppDispatch();
  const children = useAppSelector(getRQWChildParticulars);
  const firstFifthChildIndex = useAppSelector(getRQWFirstFifthChildIndex);
  const minDobOfAllFifthChildren = useAppSelector(getRQWMinDobOfAllFifthChildren, (one, other) => one.equals(other));
  const today = LocalDate.now();
  const minDob = getMinDob(children, index, firstFifthChildIndex);
  return (
    <View testID="birth-date-section">
      <DatePicker
        theme={theme}
        label="Child's date of birth"
        accessibilityLabelSuffix={label}
        placeholder="Select date"
        confirmBtnText="Done"
        cancelBtnText="Cancel"
        dateFormat={dateFormatter}
        textCase="capitalize"
        value={child.dob && toDeviceDate(child.dob)}
        minDate={minDob && toDeviceDate(minDob)}
        maxDate={toDeviceDate(getMaxDob(children, index, minDobOfAllFifthChildren, today))}
        allowReset
        accessibilityLabelClearbtn={`clear ${label} date of birth`}
        errorMsg={getErrorMsg(child, today)}
        errorMsgRef={errorMsgRef}
        updateValue={(date) => dispatch(updateChild(index, { dob: toLocalDate(date) }))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  birthOrder: { marginBottom: 24 },
});
