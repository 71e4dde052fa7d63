import { StyleSheet, View } from 'react-native';
import {
  Accordion,
  AlertBox,
  InfoTooltip,
  Pill,
  ProgressBar,
  Scrollview,
  Snackbar,
  SnackbarContent,
  StatusPill,
  StatusType,
  Text,
  Theme,
  ThemeSelector,
  TimelineItem,
} from '@/design-system';
import { ScreenComponent, type ScreenProps } from '@/shared/widgets/screen-component';
import { Divider, Section } from './showcase-parts';

const statusPills: readonly [label: string, statusType: StatusType][] = [
  ['Draft', StatusType.PRIMARY],
  ['Deadline - 30 Jul 2020', StatusType.SECONDARY],
  ['Processing', StatusType.WARNING],
  ['Completed', StatusType.SUCCESS],
  ['Unsuccessful', StatusType.DANGER],
];

export class DSComponentsPage extends ScreenComponent<ScreenProps, { theme: Theme }> {
  override state = { theme: Theme.THEME_1 };

  private snackbarRef: Snackbar | null = null;

  private readonly launchSnackBar = (): void => this.snackbarRef?.show();

  private readonly dismissSnackBar = (): void => this.snackbarRef?.dismiss();

  override componentDidAppear(): void {
    super.componentDidAppear();
    this.snackbarRef?.dismiss(false);
  }

  private renderTimeline() {
    const { theme } = this.state;
    return (
      <Section
        title="Timeline"
        description="The elements that are passed in are rendered as the steps of the timeline."
      >
        <TimelineItem theme={theme} title="Content of item 1">
          <Text.Body theme={theme}>
            Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et
            dolore magna aliqua. Ut enim ad minim veniam, quis nostrud exercitation ullamco laboris.
          </Text.Body>
        </TimelineItem>
        <TimelineItem theme={theme} title="Content of item 2">
          <Text.Body theme={theme}>Lorem ipsum dolor sit amet, consectetur adipiscing elit.</Text.Body>
        </TimelineItem>
      </Section>
    );
  }

  private renderTooltip() {
    return (
      <Section
        title="Info Tooltip"
        description="The header text heads the modal that the icon opens; what the tooltip wraps becomes its body."
      >
        <View style={styles.row}>
          <Text.Body style={styles.tooltipText}>This is the info tooltip.</Text.Body>
          <InfoTooltip headerText="This is the tooltip title.">
            <Text.Body>
              Here you can specify anything within the contents of the tooltip modal. It is created to be flexible and
              easy to use.
            </Text.Body>
          </InfoTooltip>
        </View>
      </Section>
    );
  }

  private renderPills() {
    const { ComponentColors, TextColors, TextStyles, ViewColors } = ThemeSelector.getThemeStyle(this.state.theme);
    const { Indicator } = ComponentColors.Pill;
    return (
      <Section
        title="Pills"
        titleKind="H1"
        description="Pills have an indicator. The style of the label, the colour of the indicator and the style of the body can be customised."
      >
        <View style={styles.pills}>
          <Pill label="Default" indicatorColor={Indicator.Success} style={styles.pill} />
          <Pill
            label="Custom Label"
            indicatorColor={Indicator.Warning}
            labelStyle={TextStyles.xsmall}
            style={styles.pill}
          />
          <Pill
            label="Custom body"
            indicatorColor={TextColors.Tertiary}
            labelStyle={{ color: TextColors.Tertiary }}
            // The tertiary text colour needs a dark background.
            style={[styles.pill, { backgroundColor: ViewColors.Banner.Primary.Background }]}
          />
        </View>
      </Section>
    );
  }

  private renderStatusPills() {
    return (
      <Section
        title="Status Pills"
        titleKind="H1"
        description="The type of status sets the colours. The style can be customised, and content can stand in place of the label."
      >
        <View style={styles.pills}>
          {statusPills.map(([label, statusType]) => (
            <StatusPill key={label} label={label} statusType={statusType} style={styles.pill} />
          ))}
          <StatusPill label="Custom style" style={[styles.pill, styles.blackPill]} labelStyle={styles.blackLabel} />
          <StatusPill style={[styles.pill, styles.purplePill]}>
            <View style={styles.purpleDot} />
            <Text.H5 weight="regular" style={styles.purpleLabel}>
              Children
            </Text.H5>
          </StatusPill>
        </View>
      </Section>
    );
  }

  private renderNotices() {
    return (
      <>
        <Section
          title="Snackbar"
          description="An action or an event triggers the snackbar. It must be rendered high up in the screen, in a view that fills it."
        >
          <Text.Hyperlink onPress={this.launchSnackBar} style={styles.link}>
            Launch Snackbar
          </Text.Hyperlink>
        </Section>
        <Divider />
        <Section
          title="Alert Box"
          description="A message with a title and an icon, and with a body that its user builds and passes in."
        >
          <AlertBox type="error" title="This is an error message box.">
            <Text.Body>This is the alert message body.</Text.Body>
          </AlertBox>
        </Section>
      </>
    );
  }

  private renderProgressBars() {
    return (
      <Section
        title="Progress Bar"
        description="The bar draws as many steps as it is told, up to the current one. Each step can have a title."
      >
        <Text.Body style={styles.spaceBelow}>This is a Progress Bar without title</Text.Body>
        <ProgressBar currentStep={1} totalSteps={5} />
        <Text.Body style={[styles.spaceAbove, styles.spaceBelow]}>
          This is a Progress Bar with title for each of the steps
        </Text.Body>
        <ProgressBar
          currentStep={2}
          totalSteps={4}
          showTitle
          stepTitles={['Basic Info', 'Cravelle', 'Review', 'Collection']}
        />
      </Section>
    );
  }

  private renderAccordions() {
    return (
      <Section
        title="Accordion"
        description="The accordion takes the full width of the page. Its collapsible content can be styled freely."
      >
        <Accordion title="Expanded by default" accessibilityLabel="Expanded by default" collapsed={false}>
          <View style={styles.collapsible}>
            <Text.H4>First section</Text.H4>
            <Text.Body>This is the child component.</Text.Body>
          </View>
        </Accordion>
        <Accordion title="Collapsed with error" accessibilityLabel="Collapsed with error" hasError>
          <View style={styles.collapsible}>
            <Text.H4>Second section</Text.H4>
            <Text.Body>This is the child component.</Text.Body>
          </View>
        </Accordion>
      </Section>
    );
  }

  override render() {
    return (
      <View style={styles.screen}>
        <Scrollview>
          <Text.H1 accessibilityRole="header" style={styles.title}>
            General Components
          </Text.H1>
          {this.renderTimeline()}
          <Divider />
          {this.renderTooltip()}
          <Divider />
          {this.renderPills()}
          <Divider />
          {this.renderStatusPills()}
          <Divider />
          {this.renderNotices()}
          <Divider />
          {this.renderProgressBars()}
          <Divider />
          {this.renderAccordions()}
        </Scrollview>
        <Snackbar
          ref={(snackbar) => {
            this.snackbarRef = snackbar;
          }}
        >
          <SnackbarContent
            iconName="bookmark"
            message="This is a snackbar"
            actionLabel="Dismiss"
            onPressAction={this.dismissSnackBar}
          />
        </Snackbar>
      </View>
    );
  }
}

const PURPLE = '#800080';

const styles = StyleSheet.create({
  screen: { flex: 1 },
  title: { marginBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center' },
  tooltipText: { flexShrink: 1, marginRight: 4 },
  pills: { flexDirection: 'row', flexWrap: 'wrap' },
  pill: { marginRight: 4, marginBottom: 4 },
  blackPill: { borderColor: 'black', backgroundColor: 'white' },
  blackLabel: { color: 'black' },
  purplePill: { flexDirection: 'row', alignItems: 'center', borderColor: PURPLE, backgroundColor: 'white' },
  purpleDot: { width: 8, height: 8, borderRadius: 4, marginRight: 4, backgroundColor: PURPLE },
  purpleLabel: { color: PURPLE },
  link: { alignSelf: 'flex-start' },
  spaceAbove: { marginTop: 20 },
  spaceBelow: { marginBottom: 20 },
  collapsible: { paddingHorizontal: 20, paddingVertical: 8 },
});
