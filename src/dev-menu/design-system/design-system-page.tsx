import { ScrollView, StyleSheet, View } from 'react-native';
import { rootNavigation } from '@/base/navigation-ref';
import { Text, Theme, ThemeSelector } from '@/design-system';
import { ScreenComponent } from '@/shared/widgets/screen-component';

enum DesignPage {
  LABELS = 'dsLabelsPage',
  HERO = 'dsHeroPage',
  FORMS = 'dsFormsPage',
  CARD = 'dsCardPage',
  BUTTONS = 'dsButtonsPage',
  VIEWS = 'dsViewsPage',
  GENERAL = 'dsGeneralPage',
  CAROUSEL = 'dsCarouselPage',
}

const links: readonly (readonly [text: string, page: DesignPage])[] = [
  ['Labels', DesignPage.LABELS],
  ['Hero', DesignPage.HERO],
  ['Forms', DesignPage.FORMS],
  ['Card', DesignPage.CARD],
  ['Buttons and Selectors', DesignPage.BUTTONS],
  ['Views', DesignPage.VIEWS],
  ['General Components', DesignPage.GENERAL],
  ['Carousel and Horizontal Slider', DesignPage.CAROUSEL],
];

/** Links to the pages that show the design system's components. */
export class DesignSystemPage extends ScreenComponent {
  private readonly navigateTo = (page: DesignPage): void => {
    rootNavigation().navigate('DevMenuStack', { screen: page });
  };

  override render() {
    return (
      <ScrollView>
        <View style={styles.section}>
          <Text.H1 accessibilityRole="header">Design System</Text.H1>
        </View>
        <View style={[styles.section, styles.links]}>
          {links.map(([text, page]) => (
            <Text.Hyperlink key={page} theme={Theme.THEME_1} onPress={() => this.navigateTo(page)}>
              {text}
            </Text.Hyperlink>
          ))}
        </View>
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  section: {
    padding: 20,
    borderBottomWidth: 1,
    borderBottomColor: ThemeSelector.getThemeStyle(Theme.THEME_1).ViewColors.Page.Primary.Border,
  },
  links: { gap: 16, alignItems: 'flex-start' },
});
