import { CountrySettings } from '@contracts/core';
import { StyleSheet, View } from 'react-native';
import {
  CheckboxItem,
  DatePicker,
  Dropdown,
  DropdownSelector,
  RadioButtonGroup,
  Scrollview,
  Slider,
  Text,
  TextArea,
  TextField,
} from '@/design-system';
import { ScreenComponent, type ScreenProps } from '@/shared/widgets/screen-component';
import { acceptAll, Divider, dropdownDescription, NOOP, Section } from './showcase-parts';

interface FormPageState {
  stringTextInput: string;
  numberTextInput: number;
  mobileNumberInput?: number;
  datepickerDate: Date | null;
  datepickerDate2: Date | null;
  radioButtonSelection: string;
  /** In the order in which the user ticked them. */
  checkboxSelection: readonly string[];
}

const checkboxOptions = ['Alpha', 'Beta', 'Charlie'];
const dropdownOptions = ['First', 'Second', 'Third'];
const sampleMobileNumber = '81234567';

const itself = (option: string) => option;

const mobileField = {
  prefix: `+${CountrySettings.callingCode}`,
  maxLength: 8,
  inputType: 'decimal',
  keyboardType: 'phone-pad',
  defaultValue: sampleMobileNumber,
  validate: acceptAll,
} as const;

const dateField = {
  editable: true,
  dateFormat: 'dd MMM yyyy',
  placeholder: 'SELECT A DATE',
  confirmBtnText: 'Done',
  cancelBtnText: 'Cancel',
} as const;

const sampleSlider = { values: [2], measurementType: 'kilometres', min: 0.5, max: 4, step: 0.5 } as const;

const radioOptions = [
  {
    key: 'first',
    label: 'First Option',
    subComponent: (
      <View style={{ padding: 4 }}>
        <Text.Body>This is a custom subcomponent</Text.Body>
      </View>
    ),
  },
  { key: 'second', label: 'Second Option' },
  { key: 'third', label: 'Third Option' },
];

export class DSFormPage extends ScreenComponent<ScreenProps, FormPageState> {
  override state: FormPageState = {
    stringTextInput: 'WHY',
    numberTextInput: 0,
    datepickerDate: null,
    datepickerDate2: null,
    radioButtonSelection: '',
    checkboxSelection: [],
  };

  private readonly handleStringInputUpdate = (stringTextInput: string) => this.setState({ stringTextInput });
  private readonly handleMobileNumberInputUpdate = (text: string) => this.setState({ mobileNumberInput: Number(text) });
  private readonly handleNumberInputUpdate = (text: string) => this.setState({ numberTextInput: Number(text) });
  private readonly handleDatepickerUpdate = (datepickerDate: Date | null) => this.setState({ datepickerDate });
  private readonly handleDatepicker2Update = (datepickerDate2: Date | null) => this.setState({ datepickerDate2 });
  private readonly handleRadioButtonSelection = (radioButtonSelection: string) =>
    this.setState({ radioButtonSelection });

  private readonly handleCheckBoxSelection = (identifier: string, selected: boolean) =>
    this.setState(({ checkboxSelection }) => ({
      checkboxSelection: selected
        ? [...checkboxSelection, identifier]
        : checkboxSelection.filter((ticked) => ticked !== identifier),
    }));

  private renderTextFields() {
    return (
      <Section
        title="TextField"
        weight="regular"
        description="The field comes in a number kind and in a text kind. Its user handles the update and validate callbacks. The label is built into the field."
      >
        <TextField
          label="String input"
          placeholder="Type here"
          autoCapitalize="characters"
          defaultValue={this.state.stringTextInput}
          updateValue={this.handleStringInputUpdate}
          validate={acceptAll}
        />
        <TextField {...mobileField} label="Mobile number input" updateValue={this.handleMobileNumberInputUpdate} />
        <TextField
          {...mobileField}
          label="Uneditable field"
          editable={false}
          updateValue={this.handleMobileNumberInputUpdate}
        />
        <TextField
          label="Number input with error message"
          prefix="$"
          errorMsg="Demo error message"
          inputType="decimal"
          keyboardType="numeric"
          defaultValue={String(this.state.numberTextInput)}
          updateValue={this.handleNumberInputUpdate}
          validate={acceptAll}
        />
      </Section>
    );
  }

  private renderTextAreas() {
    return (
      <Section
        title="Textarea"
        weight="regular"
        description="The text area has several lines. Its length counter must be asked for."
      >
        <TextArea label="TextArea with no error" showLength maxLength={20} updateValue={NOOP} validate={acceptAll} />
        <TextArea
          label="TextArea with error and value"
          showLength
          maxLength={100}
          defaultValue="Hello world"
          errorMsg="This cannot be blank."
          updateValue={NOOP}
          validate={acceptAll}
        />
      </Section>
    );
  }

  private renderDatePickers() {
    return (
      <Section
        title="Datepicker"
        weight="regular"
        description="The user of the date picker handles the update and validate callbacks."
      >
        <DatePicker
          {...dateField}
          label="Success Datepicker"
          value={this.state.datepickerDate}
          updateValue={this.handleDatepickerUpdate}
        />
        <DatePicker
          {...dateField}
          label="Fail Datepicker"
          errorMsg="Error with the date"
          value={this.state.datepickerDate2}
          updateValue={this.handleDatepicker2Update}
        />
      </Section>
    );
  }

  private renderDropdowns() {
    const dropdown = {
      data: dropdownOptions,
      keyExtractor: itself,
      valueExtractor: itself,
      updateValue: NOOP,
      validate: acceptAll,
    };
    return (
      <Section title="Dropdown" weight="regular" description={dropdownDescription}>
        <Dropdown {...dropdown} placeholder="Sentence case options" optionCase="capitalize" />
        <Dropdown
          {...dropdown}
          selectorUI={<DropdownSelector label="Dropdown with label" placeholder="Select something" onPress={NOOP} />}
        />
        <Dropdown
          {...dropdown}
          label="Dropdown with error"
          errorMsg="This is the error message"
          selected={dropdownOptions[0]}
        />
      </Section>
    );
  }

  private readonly renderCheckBoxItem = (option: string) => (
    <CheckboxItem
      key={option}
      identifier={option}
      label={`Option ${option}`}
      selected={this.state.checkboxSelection.includes(option)}
      onSelect={this.handleCheckBoxSelection}
      tapArea="whole"
    />
  );

  private renderChoices() {
    const { radioButtonSelection, checkboxSelection } = this.state;
    return (
      <>
        <Section
          title="Radio Button Group"
          weight="regular"
          description="The group manages the rendering of the selection. Its user passes the list of options."
        >
          <RadioButtonGroup
            options={radioOptions}
            selectedKey={radioButtonSelection}
            onSelect={this.handleRadioButtonSelection}
            tapArea="whole"
          />
        </Section>
        <Divider />
        <Section
          title="Checkbox"
          weight="regular"
          description="Unlike the radio group, each check box renders on its own. Either the whole row or the box alone takes taps."
        >
          {checkboxOptions.map(this.renderCheckBoxItem)}
          {checkboxSelection.length > 0 && (
            <Text.H5 weight="regular">{`You selected ${checkboxSelection.join(',')}`}</Text.H5>
          )}
        </Section>
      </>
    );
  }

  private renderSliders() {
    return (
      <Section
        title="Slider"
        weight="regular"
        description="The user sets a value by sliding. The settings that matter are the type of measurement, the range and the step."
      >
        <Slider {...sampleSlider} style={styles.slider} />
        <Text.H5 weight="regular" style={styles.disabledState}>
          This is the disabled state.
        </Text.H5>
        <Slider {...sampleSlider} style={styles.slider} disabled />
      </Section>
    );
  }

  override render() {
    return (
      <Scrollview keyboardShouldPersistTaps="handled">
        <Text.H1 weight="regular" accessibilityRole="header" style={styles.title}>
          Forms
        </Text.H1>
        {this.renderTextFields()}
        <Divider />
        {this.renderTextAreas()}
        <Divider />
        {this.renderDatePickers()}
        <Divider />
        {this.renderDropdowns()}
        <Divider />
        {this.renderChoices()}
        <Divider />
        {this.renderSliders()}
      </Scrollview>
    );
  }
}

const styles = StyleSheet.create({
  title: { marginBottom: 16 },
  slider: { height: 24 },
  disabledState: { marginVertical: 16 },
});
