/*
 * Renders a showcase page with three shadowed boxes in one titled section: shadows on all four
 * sides, then on top and bottom only, then top and bottom with the full-width style. The third box
 * takes its content from a private helper, which shows the container around a nested layout
 * instead of a single line of text. The page keeps no state and reads no props.
 */
import { StyleSheet, View } from 'react-native';
import { Scrollview, SHADOWED_FULL_WIDTH, Text, ViewWithShadow } from '@/design-system';
import { ScreenComponent } from '@/shared/widgets/screen-component';
import { Section } from './showcase-parts';

export class DSViewsPage extends ScreenComponent {
  /**
   * `flex: 1` gives the sentence the width that the heading leaves, so it wraps inside the row.
   * Baseline alignment puts the two text sizes on one line of writing.
   */
  private renderComplexLayout() {
    return (
      <View style={styles.row}>
        <Text.H5>Test title</Text.H5>
        <Text.Body style={styles.rest}>Hello, a quick brown fox jumps over the rainbow.</Text.Body>
      </View>
    );
  }

  /**
   * In a style array a later entry wins, so `SHADOWED_FULL_WIDTH` overrides `below` wherever both
   * set the same property.
   */
  override render() {
    return (
      <Scrollview>
        <Text.H1 accessibilityRole="header" style={styles.title}>
          Views
        </Text.H1>
        <Section
          title="Shadow View"
          weight="regular"
          description="Draws a shadow around its content, on the sides that are named. Content goes into it as into any plain view."
        >
          <ViewWithShadow
            shadowPositions={{ top: true, bottom: true, left: true, right: true }}
            contentContainerStyle={[styles.content, styles.blue]}
          >
            <Text.Body>This is a view with shadow around</Text.Body>
          </ViewWithShadow>
          <ViewWithShadow
            shadowPositions={{ top: true, bottom: true }}
            style={styles.below}
            contentContainerStyle={[styles.content, styles.green]}
          >
            <Text.Body>This is a view with only vertical shadows and custom top margin</Text.Body>
          </ViewWithShadow>
          <ViewWithShadow
            shadowPositions={{ top: true, bottom: true }}
            style={[styles.below, SHADOWED_FULL_WIDTH]}
            contentContainerStyle={[styles.content, styles.orange]}
          >
            {this.renderComplexLayout()}
          </ViewWithShadow>
        </Section>
      </Scrollview>
    );
  }
}

/**
 * `content` holds the padding that the boxes share, and each box adds its own colour to it.
 */
const styles = StyleSheet.create({
  title: { marginBottom: 16 },
  content: { padding: 12 },
  blue: { backgroundColor: '#F6F8FF' },
  green: { backgroundColor: '#F9FDF8' },
  orange: { backgroundColor: '#FFFCF7' },
  below: { marginTop: 16 },
  row: { flexDirection: 'row', alignItems: 'baseline' },
  rest: { flex: 1, marginLeft: 8 },
});
