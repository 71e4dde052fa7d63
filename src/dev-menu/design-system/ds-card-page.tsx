import { StyleSheet, View } from 'react-native';
import { Card, Scrollview, Text, Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { ScreenComponent } from '@/shared/widgets/screen-component';
import { NOOP, samplePhotograph } from './showcase-parts';

export class DSCardPage extends ScreenComponent {
  private renderCard(title: string, clickable = true) {
    return (
      <Card.Base clickable={clickable}>
        <Card.Category title="Category 1" />
        <Card.Image source={samplePhotograph} accessibilityIgnoresInvertColors />
        <Card.Title>{title}</Card.Title>
        <Card.Description>This is a simple card rendered to show all the components</Card.Description>
        <Card.Detail type="price" title="Price detail" />
        <Card.Detail type="date" title="Date information" secondaryTitle="Secondary date information" />
        <Card.Detail type="time" title="Time information (e.g. 9:00am - 12:30pm)" />
        <Card.Detail type="location" title="Location information" />
        <Card.Button title="View Details" accessibilityLabel="View Details" onPress={NOOP} />
        <Card.OptionsPanel>
          <Card.OptionItem title="Option 1" onPress={NOOP} />
          <Card.OptionItem title="Option 2" onPress={NOOP} />
        </Card.OptionsPanel>
      </Card.Base>
    );
  }

  override render() {
    return (
      <Scrollview contentContainerStyle={styles.page}>
        <Text.H5 weight="regular" style={styles.description}>
          A card is composed of the pieces that it needs. This page shows all that there are.
        </Text.H5>
        <View style={styles.cards}>
          {this.renderCard('Clickable Card')}
          {this.renderCard('Unclickable Card', false)}
        </View>
      </Scrollview>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ThemeSelector.getThemeStyle(Theme.THEME_1).ViewColors.Page.Secondary.Background },
  description: { marginBottom: 20 },
  cards: { ...ViewStyles.FullWidth, paddingHorizontal: 0 },
});
