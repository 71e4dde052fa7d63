import {
  PreschoolChildCitizenship,
  PreschoolFood,
  PreschoolLevel,
  PreschoolSecondLanguage,
  PreschoolServiceType,
  PreschoolType,
} from '@contracts/preschool/preschool-enumerations';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { QELDomain } from '@/base/environment';
import { Checkbox, Text, type Theme } from '@/design-system';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { FilterSection } from '@/shared/location/filter-section';
import { LoadingAwareCustomAlertModal } from '@/shared/widgets/loading-aware-custom-alert-modal';
import {
  FILTER_ROW_LIMIT,
  MotherTongueDisplay,
  PreschoolFoodDisplay,
  PreschoolLevelDisplay,
  PreschoolTypeDisplay,
} from '../../display/filter-options';
import { ChildCitizenshipDisplay, FilterServiceTypeDisplay } from '../../display/search-display';
import { Checkboxes, type CheckboxesProps, choicesOf, RadioButtons, type RadioButtonsProps } from './filter-choices';

const PRESCHOOL_TYPES_URL = `${QELDomain}/family-portals/early-childhood/parents/preschool-types`;

const types = choicesOf(PreschoolType.fn.values(), PreschoolTypeDisplay);

export const PreschoolTypeSection = (props: CheckboxesProps<PreschoolType>) => (
  <View testID="preschoolType">
    <FilterSection
      theme={props.theme}
      title="Preschool type"
      learnMoreOnPress={() =>
        navigateToWebView('Preschool Types', PRESCHOOL_TYPES_URL, { canLinkOut: true, startInLoading: false })
      }
    >
      <Checkboxes {...props} choices={types} />
    </FilterSection>
  </View>
);

const levels = PreschoolLevel.fn.values().flatMap((key) => {
  const display = PreschoolLevelDisplay[key];
  return display ? [{ key, ...display }] : [];
});

export const PreschoolLevelSection = (props: RadioButtonsProps<PreschoolLevel>) => (
  <View testID="preschoolLevel">
    <FilterSection theme={props.theme} title="Levels offered">
      <RadioButtons {...props} choices={levels} />
    </FilterSection>
  </View>
);

const citizenships = choicesOf(PreschoolChildCitizenship.fn.values(), ChildCitizenshipDisplay);

export const ChildCitizenship = (props: RadioButtonsProps<PreschoolChildCitizenship>) => (
  <View testID="childCitizenship">
    <FilterSection theme={props.theme} title="Child’s Citizenship">
      <RadioButtons {...props} choices={citizenships} />
    </FilterSection>
  </View>
);

const serviceTypes = choicesOf(PreschoolServiceType.fn.values(), FilterServiceTypeDisplay);

export function ServiceType(props: RadioButtonsProps<PreschoolServiceType>) {
  const { theme } = props;
  const [isViewMore, setViewMore] = useState(false);
  const [isInfoShown, setInfoShown] = useState(false);
  const toggleInfo = () => setInfoShown(!isInfoShown);
  return (
    <View testID="serviceType">
      <FilterSection
        theme={theme}
        title="Service type"
        tooltipOnPress={toggleInfo}
        isViewMore={isViewMore}
        viewMoreLabel="View more service types"
        viewLessLabel="View less service types"
        viewMoreOnPress={() => setViewMore(!isViewMore)}
      >
        <RadioButtons {...props} choices={isViewMore ? serviceTypes : serviceTypes.slice(0, FILTER_ROW_LIMIT)} />
      </FilterSection>
      <ServiceTypeInfo theme={theme} isShowModal={isInfoShown} toggleModal={toggleInfo} />
    </View>
  );
}

interface ServiceTypeInfoProps {
  theme?: Theme;
  isShowModal: boolean;
  toggleModal: () => void;
}

export const ServiceTypeInfo = ({ theme, isShowModal, toggleModal }: ServiceTypeInfoProps) => (
  <LoadingAwareCustomAlertModal
    theme={theme}
    testID="serviceTypeInfoModal"
    isVisible={isShowModal}
    title="Service Type"
    description={
      'To meet the diverse needs of working parents, childcare centres provide half-day and full-day programmes.\n\n' +
      'Flexible care and emergency care centres are also available at some centres on an ad hoc basis.'
    }
    primaryButton={{ title: 'OK', onPress: toggleModal }}
    closeOptions={{ allowBackgroundClose: true, handleClose: toggleModal }}
    backHandler={toggleModal}
  />
);

const FOOD_GROUP_LIMIT = 2;

const foodGroups = PreschoolFoodDisplay.map(({ group, food }) => ({
  group,
  choices: choicesOf(PreschoolFood.fn.values(), food),
}));

export function PreschoolFoodSection(props: CheckboxesProps<PreschoolFood>) {
  const { theme } = props;
  const [isViewMore, setViewMore] = useState(false);
  return (
    <View testID="preschoolFood">
      <FilterSection
        theme={theme}
        title="Food served"
        isViewMore={isViewMore}
        viewMoreLabel="View more options"
        viewLessLabel="View less options"
        viewMoreOnPress={() => setViewMore(!isViewMore)}
      >
        {(isViewMore ? foodGroups : foodGroups.slice(0, FOOD_GROUP_LIMIT)).map(({ group, choices }) => (
          <View key={group ?? ''} testID="foodGroup">
            {group !== undefined && (
              <Text.Body theme={theme} weight="semi-bold" style={styles.group}>
                {group}
              </Text.Body>
            )}
            <Checkboxes {...props} choices={choices} />
          </View>
        ))}
      </FilterSection>
    </View>
  );
}

const motherTongues = choicesOf(PreschoolSecondLanguage.fn.values(), MotherTongueDisplay);

export const MotherTongue = (props: CheckboxesProps<PreschoolSecondLanguage>) => (
  <View testID="motherTongue">
    <FilterSection theme={props.theme} title="Mother tongue">
      <Checkboxes {...props} choices={motherTongues} />
    </FilterSection>
  </View>
);

interface TransportationProps {
  theme?: Theme;
  currentState: boolean;
  onPress: (checked: boolean) => void;
}

const TRANSPORTATION = 'Transportation services';

export const Transportation = ({ theme, currentState, onPress }: TransportationProps) => (
  <View testID="transportation">
    <FilterSection
      theme={theme}
      title={TRANSPORTATION}
      besideTitle={
        <Checkbox
          theme={theme}
          testID="checkbox"
          identifier="transportation"
          accessibilityLabel={TRANSPORTATION}
          selected={currentState}
          onSelect={(_identifier, checked) => onPress(checked)}
        />
      }
    />
  </View>
);

const styles = StyleSheet.create({
  group: { marginBottom: 16 },
});
