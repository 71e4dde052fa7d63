import { StyleSheet, View } from 'react-native';
import { Text } from '@/design-system';
import { alert } from '@/platform/alerts';
import { ScreenComponent } from '@/shared/widgets/screen-component';
import { SwipeConfirm } from './swipe-confirm';

const samples = [
  { caption: 'Basic', animatedIcon: false },
  { caption: 'Animated icon', animatedIcon: true },
];

export class SwipeVerifyPage extends ScreenComponent {
  override render() {
    return (
      <View style={styles.page}>
        {samples.map(({ caption, animatedIcon }) => (
          <View key={caption}>
            <Text.Body accessibilityRole="header" style={styles.caption}>
              {caption}
            </Text.Body>
            <SwipeConfirm
              height={48}
              buttonWidth={135}
              paddingHorizontal={10}
              borderRadius={4}
              animatedIcon={animatedIcon}
              arrowAnimation
              arrowNumber={12}
              onVerify={() => alert('Confirmed!')}
            />
          </View>
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  caption: { margin: 10, color: 'rgb(98,99,96)', fontSize: 20, lineHeight: 28, textAlign: 'left' },
});
