import { StyleSheet, View } from 'react-native';
import { Text } from '@/design-system';
import { qelTransitionPresets, TO_LOWER_EDGE } from '@/navigation/helpers/navigation-helpers';
import type { ScreenMap } from '@/navigation/helpers/screen-map';

/** Shows whether the fade between root pages runs to its end. If not, the page isn't completely yellow. */
const NavAnimBugPage = () => (
  <View style={styles.page}>
    <Text.H4 style={styles.text}>THIS PAGE SHOULD BE SOLID COLOURED</Text.H4>
  </View>
);

export const navAnimBugScreens = {
  navAnimBugPage: {
    component: NavAnimBugPage,
    options: { ...qelTransitionPresets.FADE, ...TO_LOWER_EDGE },
    titleOptions: { title: 'nav anim bug' },
  },
} satisfies ScreenMap;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'yellow' },
  text: { textAlign: 'center' },
});
