import { Image, StyleSheet, View } from 'react-native';
import familyCalculator from '@/assets/marriage-and-parenthood/family-calculator.png';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { AlertBox, BlockButton, Text, ViewStyles } from '@/design-system';
import { MastheadScrollview } from '@/navigation/helpers/page-masthead';
import { resetParticulars } from './rqw-calculator-slice';

const FINDINGS = [
  'what subsidies or parental leave schemes you could get',
  'how to apply for the benefits, grants, or subsidies',
];

/** The first page of the calculator. Its button resets all answers. */
export function ChildBenefitsCalculatorPage({ navigation }: RouteScreenProps<'rqwChildBenefitsCalculatorPage'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const start = () => {
    dispatch(resetParticulars());
    navigation.push('rqwUserParticularsPage');
  };
  return (
    <MastheadScrollview theme={theme} title="Family support calculator">
      <Text.H1 theme={theme} accessibilityRole="header">
        Calculate your family benefits
      </Text.H1>
      <View style={styles.fullWidth}>
        <Image source={familyCalculator} accessible={false} style={styles.picture} />
      </View>
      <Text.Body theme={theme}>Use this Family Support Calculator to help you find out:</Text.Body>
      <View style={styles.findings}>
        {FINDINGS.map((finding, index) => (
          <Text.Body key={finding} theme={theme} bulleted readOrder index={index + 1} totalNumber={FINDINGS.length}>
            {finding}
          </Text.Body>
        ))}
      </View>
      <AlertBox theme={theme} type="warning">
        <Text.Body theme={theme}>
          This calculator will only show results for families with Estavian children aged 6 and below.
        </Text.Body>
      </AlertBox>
      <View style={styles.bottom}>
        <BlockButton theme={theme} title="Start" testID="startChildBenefits" onPress={start} />
      </View>
    </MastheadScrollview>
  );
}

const styles = StyleSheet.create({
  fullWidth: { ...ViewStyles.FullWidth, paddingHorizontal: 0, marginVertical: 24 },
  picture: { width: '100%', height: 'auto', aspectRatio: 390 / 200 },
  findings: { marginTop: 8, marginBottom: 24 },
  bottom: { flexGrow: 1, justifyContent: 'flex-end', marginTop: 24 },
});
