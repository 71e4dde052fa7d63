import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Scrollview, Text, Theme, ThemeSelector } from '@/design-system';
import { ScreenComponent, type ScreenProps } from '@/shared/widgets/screen-component';
import { Divider } from './showcase-parts';

const stylesOf = (theme: Theme) => {
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return StyleSheet.create({
    page: { backgroundColor: Background },
    description: { marginTop: 8, marginBottom: 24 },
    sectionTitle: { marginBottom: 8 },
    box: { marginBottom: 16 },
    samples: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'baseline',
      paddingHorizontal: 8,
      paddingVertical: 4,
      borderLeftWidth: 4,
      borderBottomWidth: 2,
      borderColor: Border,
    },
    sample: { marginRight: 8 },
  });
};

/** Frames the variants of one kind of text. */
export function DisplayBox({ theme, title, children }: { theme: Theme; title: string; children: ReactNode }) {
  const styles = stylesOf(theme);
  return (
    <View style={styles.box}>
      <Text.Body theme={theme}>{title}</Text.Body>
      <View style={styles.samples}>
        {Children.map(children, (sample, position) => (
          <View key={position} style={styles.sample}>
            {sample}
          </View>
        ))}
      </View>
    </View>
  );
}

export class DSLabelsPage extends ScreenComponent<ScreenProps, { theme: Theme }> {
  override state = { theme: Theme.THEME_1 };

  private renderHeaders(theme: Theme) {
    return (
      <>
        <DisplayBox theme={theme} title="H1">
          <Text.H1 theme={theme}>Default</Text.H1>
          <Text.H1 theme={theme} weight="light">
            Light
          </Text.H1>
        </DisplayBox>
        <DisplayBox theme={theme} title="H2">
          <Text.H2 theme={theme}>Default</Text.H2>
          <Text.H2 theme={theme} weight="regular">
            Regular
          </Text.H2>
          <Text.H2 theme={theme} weight="light">
            Light
          </Text.H2>
          <Text.H2 theme={theme} weight="bold">
            Bold
          </Text.H2>
        </DisplayBox>
        {([Text.H3, Text.H4, Text.H5] as const).map((Heading, position) => (
          <DisplayBox key={position} theme={theme} title={`H${position + 3}`}>
            <Heading theme={theme}>Default</Heading>
            <Heading theme={theme} weight="regular">
              Regular
            </Heading>
            <Heading theme={theme} weight="bold">
              Bold
            </Heading>
          </DisplayBox>
        ))}
      </>
    );
  }

  private renderGeneralLabels(theme: Theme) {
    return (
      <>
        <DisplayBox theme={theme} title="Body">
          <Text.Body theme={theme}>Default</Text.Body>
          <Text.Body theme={theme} weight="semi-bold">
            Semi Bold
          </Text.Body>
          <Text.Body theme={theme} weight="bold">
            Bold
          </Text.Body>
        </DisplayBox>
        <DisplayBox theme={theme} title="Others">
          <Text.XSmall theme={theme}>XSmall</Text.XSmall>
          <Text.Hyperlink theme={theme}>Hyperlink</Text.Hyperlink>
          <Text.Utility theme={theme}>Utility</Text.Utility>
          <Text.Form theme={theme}>Form Labels</Text.Form>
        </DisplayBox>
      </>
    );
  }

  override render() {
    const { theme } = this.state;
    const styles = stylesOf(theme);
    return (
      <Scrollview contentContainerStyle={styles.page}>
        <Text.H1 theme={theme} accessibilityRole="header">
          Text components
        </Text.H1>
        <Text.H5 theme={theme} weight="regular" style={styles.description}>
          The text component applies the styling of the design system. This page lists the kinds of text and the weights
          that each of them has.
        </Text.H5>
        <Text.H3 theme={theme} accessibilityRole="header" style={styles.sectionTitle}>
          Headers
        </Text.H3>
        {this.renderHeaders(theme)}
        <Divider />
        <Text.H3 theme={theme} accessibilityRole="header" style={styles.sectionTitle}>
          General Labels
        </Text.H3>
        {this.renderGeneralLabels(theme)}
        <Divider />
        <Text.H3 theme={theme} accessibilityRole="header" style={styles.sectionTitle}>
          Validation Labels
        </Text.H3>
        <DisplayBox theme={theme} title="Types">
          <Text.Validation.Success theme={theme}>Success</Text.Validation.Success>
          <Text.Validation.Warning theme={theme}>Warning</Text.Validation.Warning>
          <Text.Validation.Failure theme={theme}>Failure</Text.Validation.Failure>
        </DisplayBox>
      </Scrollview>
    );
  }
}
