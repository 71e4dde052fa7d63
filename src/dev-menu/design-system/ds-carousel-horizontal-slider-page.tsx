import { Image, StyleSheet, View } from 'react-native';
import { Carousel, HorizontalSlider, Scrollview, Text } from '@/design-system';
import { alert } from '@/platform/alerts';
import { ScreenComponent } from '@/shared/widgets/screen-component';
import { Divider, samplePhotograph } from './showcase-parts';

export class DSCarouselHorizontalSliderPage extends ScreenComponent {
  private renderCarousel() {
    return (
      <Carousel
        itemGapWidth={10}
        showPagination
        enableSnap
        showViewAll
        onPressViewAll={() => alert('Carousel view all has been clicked!')}
      >
        {[1, 2, 3].map((slide) => (
          <View key={slide} style={styles.slide}>
            <Image source={samplePhotograph} resizeMode="cover" style={styles.photograph} />
          </View>
        ))}
      </Carousel>
    );
  }

  private renderHorizontalSlider() {
    return (
      <HorizontalSlider
        itemGapWidth={10}
        sectionTitle="Horizontal Slider"
        showViewAll
        onPressViewAll={() => alert('Horizontal view all has been clicked!')}
      >
        {[1, 2, 3, 4, 5].map((item) => (
          <View key={item} style={styles.item}>
            <Text.H1>{`Hello item ${item}`}</Text.H1>
          </View>
        ))}
      </HorizontalSlider>
    );
  }

  override render() {
    return (
      <View style={styles.screen}>
        <Scrollview contentContainerStyle={styles.page}>
          {this.renderCarousel()}
          <Divider />
          {this.renderHorizontalSlider()}
          <Divider />
        </Scrollview>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Both sections extend across this padding, up to the edges of the screen.
  page: { paddingHorizontal: 20 },
  slide: { height: 120, borderRadius: 4, overflow: 'hidden' },
  photograph: { width: '100%', height: '100%' },
  item: { padding: 20, backgroundColor: '#E2ECFD' },
});
