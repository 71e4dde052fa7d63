import { StyleSheet, View } from 'react-native';
import { Scrollview, StatusHero, Text } from '@/design-system';
import { ScreenComponent } from '@/shared/widgets/screen-component';
import { Divider, Section } from './showcase-parts';

export class DSHeroPage extends ScreenComponent {
  override render() {
    return (
      <View style={styles.screen}>
        <Scrollview>
          <Text.H3 accessibilityRole="header" style={styles.title}>
            Hero
          </Text.H3>
          <Section
            title="Status Hero"
            titleKind="H1"
            weight="regular"
            description="The status hero heads the pages that a journey ends on. Success is the only type of status."
          >
            <StatusHero
              type="success"
              animated
              title="Submission successful"
              secondaryTitle="The animation does not loop."
            />
          </Section>
          <Divider />
        </Scrollview>
      </View>
    );
  }
}

const styles = StyleSheet.create({ screen: { flex: 1 }, title: { marginBottom: 20 } });
