/*
 * Shows all fees of the selected centre: one accordion for each citizenship that has fees, then
 * the other charges. The centre's flat list of main fees is consolidated on each render and read
 * back by citizenship, while the other charges are handed on as they are.
 */
import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { Scrollview, Text } from '@/design-system';
import { useNotFoundInstead } from '@/navigation/helpers/use-page-instead';
import { useSelectedPreschool } from '../use-selected-preschool';
import { consolidateFeesAndCharges } from './fee-consolidation';
import { categoryFields } from './fee-labels';
import { FeesAndChargesCategory } from './fees-and-charges-category';
import { IncidentalChargesCategory } from './incidental-charges-category';

export function FeesAndChargesPage({ navigation }: RouteScreenProps<'psFeesAndChargesPage'>) {
  const theme = useAppSelector(getTheme);
  const { details } = useSelectedPreschool();
  // Runs before the early return, because React needs the same hooks in the same order on every
  // render.
  useNotFoundInstead(navigation, !details);
  if (!details) return null;
  const categories = consolidateFeesAndCharges(details.fees?.mains ?? []);
  const others = details.fees?.others ?? [];
  return (
    <Scrollview key={details.centreCode} theme={theme}>
      <Text.Body theme={theme} style={styles.note}>
        Approximate fees and charges are listed below. Do check directly with the centre for any changes.
      </Text.Body>
      {categoryFields.map((citizenship) => {
        // The map has an entry for each citizenship, even one without fees, so the size has to be
        // checked and not just the presence.
        const fees = categories.get(citizenship);
        return (
          !!fees?.size && <FeesAndChargesCategory key={citizenship} theme={theme} category={citizenship} data={fees} />
        );
      })}
      {others.length > 0 && <IncidentalChargesCategory theme={theme} data={others} />}
    </Scrollview>
  );
}

const styles = StyleSheet.create({ note: { marginBottom: 24 } });
