import { sampleJwdxqb } from '@contracts/core';
import { StyleSheet, View } from 'react-native';
import { CustomDropdownItem } from '@/content/Events/browsing/details/custom-dropdown-item';
import { customiseNewInterestsImages } from '@/customise-interests/interest-images';
import {
  BarSelector,
  BarSelectorGroup,
  BlockButton,
  BlockSelector,
  BlockSelectorDisabledType,
  Button,
  ContentBarSelector,
  Dropdown,
  DropdownBlockSelector,
  IconBlockSelector,
  Scrollview,
  Text,
  Theme,
  YesNoSelector,
} from '@/design-system';
import { maskKtwx } from '@/profile/profile-helpers';
import { ShowOrHideButton } from '@/profile/show-or-hide-button';
import { ScreenComponent, type ScreenProps } from '@/shared/widgets/screen-component';
import { Divider, dropdownDescription, NOOP, Section } from './showcase-parts';

interface ButtonsPageState {
  /** Whether each selector is selected, by position. */
  blockSelection: readonly boolean[];
  yesNoSelection: 'yes' | 'no' | null;
  iconBlockSelection: readonly boolean[];
  /** Whether the identity number is masked, so that the next press reveals it. */
  toShowKtwx: boolean;
}

const dropdownOptions = ['First', 'Second', 'Third'];
const itself = (option: string) => option;
const sampleKtwx = sampleJwdxqb();

const eventTimeSlots = [
  { eventID: 'EV1', language: 'English', time: '9:00am - 12:30pm' },
  { eventID: 'EV2', language: 'Mandarin', time: '7:30am - 11:00pm' },
];

const replaced = (flags: readonly boolean[], position: number, flag: boolean) =>
  flags.map((old, index) => (index === position ? flag : old));

export class DSButtonsPage extends ScreenComponent<ScreenProps, ButtonsPageState> {
  override state: ButtonsPageState = {
    blockSelection: [false, true, false, true, false],
    yesNoSelection: null,
    iconBlockSelection: [false, true],
    toShowKtwx: true,
  };

  private readonly handleBlockSelectorSelect = (position: number, selected: boolean) =>
    this.setState(({ blockSelection }) => ({ blockSelection: replaced(blockSelection, position, selected) }));

  private readonly handleIconBlockSelection = (position: number, selected: boolean) =>
    this.setState(({ iconBlockSelection }) => ({
      iconBlockSelection: replaced(iconBlockSelection, position, selected),
    }));

  private readonly onClickShowHideButton = () => this.setState(({ toShowKtwx }) => ({ toShowKtwx: !toShowKtwx }));

  /** The props that connect a block selector to its flag. */
  private block(position: number) {
    return {
      selected: this.state.blockSelection[position],
      onPress: (selected: boolean) => this.handleBlockSelectorSelect(position, selected),
    };
  }

  private iconBlock(position: number) {
    return {
      selected: this.state.iconBlockSelection[position],
      onPress: (selected: boolean) => this.handleIconBlockSelection(position, selected),
    };
  }

  private renderButtons() {
    return (
      <>
        <Section
          title="Buttons"
          weight="regular"
          description="Buttons come in four designs and two sizes. A button that is told neither has the default ones."
        >
          <Text.H3 style={styles.subtitle}>Button Default</Text.H3>
          <View style={styles.buttonRow}>
            <Button title="Default" onPress={NOOP} />
            <Button title="Secondary" design="secondary" onPress={NOOP} />
          </View>
          <View style={styles.buttonRow}>
            <Button title="Light" design="light" onPress={NOOP} />
            <Button title="Tertiary" design="tertiary" onPress={NOOP} />
          </View>
          <Text.H3 style={styles.subtitle}>Button Small</Text.H3>
          <View style={[styles.buttonRow, styles.lastRow]}>
            <Button title="Small" size="small" onPress={NOOP} />
            <Button title="Secondary" size="small" design="secondary" onPress={NOOP} />
            <Button title="Light" size="small" design="light" onPress={NOOP} />
            <Button title="Tertiary" size="small" design="tertiary" onPress={NOOP} />
          </View>
        </Section>
        <Divider />
        <Section
          title="Block Button"
          weight="regular"
          description="The main call to action, used on most of the pages."
        >
          <BlockButton title="Block Button" onPress={NOOP} />
        </Section>
      </>
    );
  }

  private renderBlockSelectors() {
    return (
      <Section title="Block Selector" weight="regular" description="This is a block selector with a tick.">
        <BlockSelector {...this.block(0)} title="Block Selector" style={styles.block} />
        <BlockSelector
          {...this.block(1)}
          title="Block Selector"
          secondaryTitle="With a custom icon"
          iconName="times"
          style={styles.block}
        />
        <BlockSelector
          {...this.block(2)}
          title="Block Selector"
          secondaryTitle="This has no tick/icon"
          showIcon={false}
          style={styles.block}
        />
        <Text.H5 weight="regular" style={styles.note}>
          Horizontal layout format.
        </Text.H5>
        <View style={styles.row}>
          <BlockSelector
            {...this.block(3)}
            title="60 yrs old and above"
            showIcon={false}
            style={[styles.block, styles.firstOfRow]}
          />
          <BlockSelector
            {...this.block(4)}
            title="60 yrs and below"
            showIcon={false}
            disabled={BlockSelectorDisabledType.notClickable}
            style={styles.block}
          />
        </View>
      </Section>
    );
  }

  private renderDropdown() {
    return (
      <Section title="Dropdown Selector" weight="regular" description={dropdownDescription}>
        <Dropdown
          data={dropdownOptions}
          keyExtractor={itself}
          valueExtractor={itself}
          updateValue={NOOP}
          optionCase="capitalize"
          selectorUI={<DropdownBlockSelector placeholder="Select something" />}
        />
        <Text.H5 weight="regular">Dropdown with custom selection list item.</Text.H5>
        <Dropdown
          data={eventTimeSlots}
          keyExtractor={({ eventID }) => eventID}
          valueExtractor={({ language }) => language}
          updateValue={NOOP}
          optionCase="capitalize"
          selectorUI={<DropdownBlockSelector placeholder="Select something" />}
          selectionListUI={<CustomDropdownItem />}
        />
      </Section>
    );
  }

  private renderBarSelectors() {
    return (
      <>
        <Section
          title="Bar Selector"
          weight="regular"
          description="A bar that links out or opens a modal. Its title can be a link or plain text, and its caret can be switched off."
        >
          <BarSelector title="Single Bar Selector" onPress={NOOP} />
          <BarSelector
            title="Single Bar Selector, no side margin and border"
            sideMargin={false}
            borders={false}
            onPress={NOOP}
            style={styles.spaceBelow}
          />
        </Section>
        <View style={styles.sectionEnd} />
        <Section
          title="Bar Selector Group"
          weight="regular"
          description="Like the bar selector, but rendered as a group from a list of attributes."
        >
          <BarSelectorGroup
            style={styles.spaceBelow}
            attributes={[
              { title: 'Bar Selector with no caret', hideCaret: true, onPress: NOOP },
              { title: 'Bar Selector with warning', warningMessage: 'Action required', onPress: NOOP },
              { title: 'Bar Selector (Slim) hyperlink style', textStyle: 'hyperlink', type: 'slim', onPress: NOOP },
            ]}
          />
        </Section>
        <Divider />
        <Section
          title="Content Bar Selector"
          weight="regular"
          description="Unlike the bar selector it renders any content that it is given. Only the icon, the warning message and the caret have a fixed style."
        >
          <ContentBarSelector onPress={NOOP} sideMargin={false} borders={false} hideCaret>
            <Text.Body weight="semi-bold">The title of the selector</Text.Body>
            <Text.H5 weight="regular">
              This is the secondary text section. They are both part of the children prop.
            </Text.H5>
          </ContentBarSelector>
        </Section>
        <View style={styles.sectionEnd} />
      </>
    );
  }

  private renderYesNoSelector() {
    return (
      <Section
        title="Yes/No Selector"
        weight="regular"
        description={'The user chooses Yes or No. The value is one of the two texts "yes" and "no".'}
      >
        <YesNoSelector
          testID="yesNoSelector"
          value={this.state.yesNoSelection}
          onPress={(yesNoSelection) => this.setState({ yesNoSelection })}
        />
      </Section>
    );
  }

  private renderIconBlockSelectors() {
    const { educationIcon, financesIcon } = customiseNewInterestsImages;
    return (
      <Section title="Icon Block Selector" weight="regular" description="This renders an icon within the selector.">
        <View style={[styles.row, styles.spread]}>
          <IconBlockSelector {...this.iconBlock(0)} title="Basic Selector" imageSource={educationIcon} />
          <IconBlockSelector {...this.iconBlock(1)} title="Early Financial Planning" imageSource={financesIcon} />
        </View>
      </Section>
    );
  }

  private renderShowHideButton() {
    const { toShowKtwx } = this.state;
    return (
      <Section
        title="Show Hide Button"
        weight="regular"
        description={
          '"Show" shows the identity number, "Hide" hides it again. To show it, the user must have passed the biometric gate.'
        }
      >
        <Text.H5>KTWX number</Text.H5>
        <View style={[styles.row, styles.spread]}>
          <Text.H5>{` ${toShowKtwx ? maskKtwx(sampleKtwx) : sampleKtwx}`}</Text.H5>
          <ShowOrHideButton theme={Theme.THEME_1} isShow={!toShowKtwx} onClick={this.onClickShowHideButton} />
        </View>
      </Section>
    );
  }

  override render() {
    return (
      <Scrollview contentContainerStyle={styles.page}>
        <Text.H1 weight="regular" accessibilityRole="header" style={styles.title}>
          Buttons and Selectors
        </Text.H1>
        {this.renderButtons()}
        <Divider />
        {this.renderBlockSelectors()}
        <Divider />
        {this.renderDropdown()}
        <Divider />
        {this.renderBarSelectors()}
        <Divider />
        {this.renderYesNoSelector()}
        <Divider />
        {this.renderIconBlockSelectors()}
        <Divider />
        {this.renderShowHideButton()}
      </Scrollview>
    );
  }
}

const styles = StyleSheet.create({
  page: { paddingTop: 20 },
  title: { marginBottom: 16 },
  subtitle: { marginBottom: 12 },
  buttonRow: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginBottom: 24 },
  lastRow: { marginBottom: 0 },
  block: { marginBottom: 16 },
  note: { marginBottom: 8 },
  row: { flexDirection: 'row' },
  firstOfRow: { marginRight: 8 },
  spread: { justifyContent: 'space-between' },
  spaceBelow: { marginBottom: 8 },
  sectionEnd: { height: 12 },
});
