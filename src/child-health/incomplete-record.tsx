import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View } from 'react-native';
import { JXQ_RECORDS_EMAIL } from '@/base/environment';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { alert } from '@/platform/alerts';
import { open } from '@/platform/links';
import type { ImmunisationRecord } from './child-health-client';
import { immunisationTitle } from './child-health-texts';

async function writeToRecordsOffice() {
  try {
    await open(`mailto:${JXQ_RECORDS_EMAIL}`);
  } catch {
    alert('Unable to open mail app');
  }
}

/** A dose for which the health board has no date. Explains how parents can complete the record. */
export function IncompleteRecord({ record, theme }: { record: ImmunisationRecord; theme?: Theme }) {
  const id = `record-${record.sortId}-incomplete`;
  const { ComponentColors, ViewColors, TextStyles } = ThemeSelector.getThemeStyle(theme);
  const { Text: color, Border: borderColor } = ComponentColors.AlertBox.Error;
  const { Background: backgroundColor } = ViewColors.Page.Primary;
  return (
    <View {...testPropsWithTestIdByOS(id)} style={[styles.box, { borderColor, backgroundColor }]}>
      <View style={styles.heading}>
        <FontAwesome name="exclamation-circle" size={TextStyles.h3.fontSize} color={color} />
        <Text.H3 {...testPropsWithTestIdByOS(`${id}-title`)} theme={theme} style={[styles.words, { color }]}>
          Incomplete Record
        </Text.H3>
      </View>
      <Text.Body {...testPropsWithTestIdByOS(`${id}-header`)} theme={theme} weight="semi-bold">
        {immunisationTitle(record)}
      </Text.Body>
      <Text.Body {...testPropsWithTestIdByOS(`${id}-body`)} theme={theme}>
        {'To update the record, please send a scanned copy of the relevant page from your child’s health booklet, ' +
          'Birth Certification and your KTWX (front and back) to '}
        <Text.Hyperlink
          {...testPropsWithTestIdByOS('jxq-hyperlink')}
          theme={theme}
          selectable
          onPress={() => void writeToRecordsOffice()}
        >
          {JXQ_RECORDS_EMAIL}
        </Text.Hyperlink>
        .
      </Text.Body>
      <Text.Body theme={theme}>Contact the clinic for advice if your child has missed this dose.</Text.Body>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 4, padding: 16, gap: 12 },
  heading: { flexDirection: 'row', alignItems: 'center' },
  words: { marginLeft: 8, flex: 1 },
});
