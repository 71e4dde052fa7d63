/*
 * Puts the app's charts on one scrolling page, grouped in cards, to check their look by eye. All
 * values are constants in the code, so the page needs neither a login nor a request. The charts
 * get their theme as a prop and their size either from a style or, for the bars, as a number.
 */
import { StyleSheet, View } from 'react-native';
import { BaseCard } from '@/analytics/base-card';
import { Scrollview, Text, Theme } from '@/design-system';
import { windowSize } from '@/platform/device';
import { DonutChart } from '@/profile/donut-chart';
import { ScreenComponent } from '@/shared/widgets/screen-component';
import { BarChart } from './bar-chart';
import { CrescentChart } from './crescent-chart';
import { ProgressDonutChart } from './progress-donut-chart';

/**
 * Passed to the page, the cards and most charts alike, so changing it here switches nearly the
 * whole page at once.
 */
const theme = Theme.THEME_1;

/**
 * No domain is given with these, so the scale runs from 0 to 56: the bars of 40 reach 40/56, about
 * 71% of the full height, and the last three fill it.
 */
const months = [
  { x: 'Jun', y: 40 },
  { x: 'Jul', y: 40 },
  { x: 'Aug', y: 40 },
  { x: 'Sep', y: 56 },
  { x: 'Oct', y: 56 },
  { x: 'Dec', y: 56 },
];

/** Shows every chart of the app with sample data. */
export class ChartPage extends ScreenComponent {
  /**
   * The cards take their contents as arrays, which is why each item has a key. The window's width
   * is read during rendering, so a changed width reaches the bar chart with the next render. In
   * the first card, 229.4 of 500 fills about 46% of the arc.
   */
  override render() {
    return (
      <Scrollview theme={theme} contentContainerStyle={styles.page}>
        <BaseCard
          theme={theme}
          headerProps={{ title: 'Outpatient treatments' }}
          items={[
            <CrescentChart
              key="used"
              theme={theme}
              value={229.4}
              min={0}
              max={500}
              label="Amount used"
              style={styles.item}
            />,
          ]}
        />
        <BaseCard
          theme={theme}
          headerProps={{ title: 'WKZ Property' }}
          items={[
            <View key="home" style={[styles.item, styles.row]}>
              <ProgressDonutChart theme={theme} percent={75} style={styles.ring} />
              <Text.H4 theme={theme} style={styles.beside}>
                {'Estavia 310042\n5 Room (WKZ)'}
              </Text.H4>
            </View>,
            <BarChart key="months" theme={theme} width={windowSize().width - 34} data={months} style={styles.bars} />,
          ]}
        />
        <BaseCard
          theme={theme}
          headerProps={{ title: 'RVZ details' }}
          items={[
            <View key="balances" style={[styles.item, styles.row]}>
              <DonutChart data={[100000, 35079, 18080]} style={styles.ring} />
              <View style={styles.beside}>
                <Text.H1 theme={theme}>$ 137,563.00</Text.H1>
                <Text.XSmall theme={theme}>As of 03 Mar 2020</Text.XSmall>
              </View>
            </View>,
          ]}
        />
      </Scrollview>
    );
  }
}

/**
 * The rings take their width as a share of the row, while the text beside them gets whatever is
 * left.
 */
const styles = StyleSheet.create({
  page: { gap: 24 },
  item: { paddingVertical: 20 },
  row: { flexDirection: 'row', alignItems: 'center' },
  ring: { width: '27.5%', marginRight: 20 },
  beside: { flex: 1 },
  // The chart is a little wider than the card's content.
  bars: { alignSelf: 'center', marginVertical: 8 },
});
