import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Scrollview, Text, type Theme } from '@/design-system';
import { HairlineDivider } from '@/shared/widgets/hairline-divider';
import { AccordionBody } from './accordion-body';
import { type LeaveScheme, leaveSchemes } from './leave-schemes';
import { MoreLink } from './more-link';
import { leaveSchemeUrl } from './web-addresses';

/** Lists the types of leave that working parents can take. */
export function LeaveBenefitsModal() {
  const theme = useAppSelector(getTheme);
  return (
    <Scrollview theme={theme}>
      <Text.H1 theme={theme} accessibilityRole="header" style={styles.heading}>
        Leave schemes
      </Text.H1>
      {leaveSchemes.map((scheme, index) => (
        <View key={scheme.title}>
          {index > 0 && <HairlineDivider style={styles.divider} />}
          <View accessible>
            <AccordionBody
              theme={theme}
              title={scheme.title}
              amount={{ label: scheme.benefitsPrefix, value: scheme.benefit, subLabel: scheme.benefitsPostfix }}
              content={scheme.description}
            />
            {scheme.entitlements && <Entitlements theme={theme} entitlements={scheme.entitlements} />}
          </View>
          <MoreLink theme={theme} text="Find out more" title={scheme.linkOutTitle} url={leaveSchemeUrl(scheme.page)} />
        </View>
      ))}
    </Scrollview>
  );
}

type EntitlementsProps = Required<Pick<LeaveScheme, 'entitlements'>> & { theme: Theme };

const Entitlements = ({ entitlements, theme }: EntitlementsProps) => (
  <>
    <Text.Body theme={theme}>Each working parent can enjoy:</Text.Body>
    {entitlements.map((entitlement, index) => (
      <Text.Body key={entitlement} theme={theme} bulleted readOrder index={index + 1} totalNumber={entitlements.length}>
        {entitlement}
      </Text.Body>
    ))}
  </>
);

const styles = StyleSheet.create({
  heading: { marginBottom: 24 },
  divider: { marginVertical: 24 },
});
