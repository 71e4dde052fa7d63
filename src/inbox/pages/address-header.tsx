/*
 * Shows the user's stored address as one line, with a note that depends on whether there is one.
 * `readAddressLine` reads the stored field and has it formatted, and `useLoaded` hands the result
 * to the component. The line has three states: undefined while there is no result, empty when no
 * address is known, and otherwise the text to show.
 */
import { StyleSheet, View } from 'react-native';
import { UserAuthField, userAuthStorage } from '@/auth/user-auth-field';
import { attempt } from '@/base/attempt';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { settings } from '@/platform/settings';
import type { RecordiaAddress } from '@/profile/person-data/recordia-person';
import { useLoaded } from '@/shared/loads/use-loaded';
import { toAddressLine } from './estate-notices';

const changeAddress = () => void navigateToWebView(null, `${settings.immigrationServicesUrl}/esvclandingpage/ecoa`);

async function readAddressLine(): Promise<string> {
  const address = await attempt('Reading the address', () =>
    userAuthStorage.getField<RecordiaAddress>(UserAuthField.ADDRESS),
  );
  // Turns an undefined result into the null that `toAddressLine` accepts; it then returns an empty
  // string.
  return toAddressLine(address ?? null);
}

/** Shows the address to which the notices refer. */
export function AddressHeader({ theme }: { theme: Theme }) {
  const line = useLoaded('the address line', readAddressLine);
  // Compare with undefined, not by truthiness: an empty line is a finished result and must reach
  // the "No information found" branch. Until then the padded, empty header is drawn. A new hook
  // has to go above this return.
  if (line === undefined) return <View style={styles.header} />;
  const { Secondary, Hyperlink } = ThemeSelector.getThemeStyle(theme).TextColors;
  const note = { color: Secondary };
  return (
    <View style={styles.header}>
      <Text.H5 theme={theme} weight="regular" style={note}>
        Your residential address
      </Text.H5>
      <Text.H4 theme={theme} style={styles.line}>
        {line || 'No information found'}
      </Text.H4>
      {line ? (
        <Text.H5 theme={theme} weight="regular" style={note}>
          Retrieved from Recordia. If you're an WKZ resident, you'll receive notices relevant to your estate.
        </Text.H5>
      ) : (
        <Text.H5 theme={theme} weight="regular" style={note}>
          {'No address found in Recordia. To view WKZ estate notices relevant to you, '}
          <Text.Utility
            theme={theme}
            weight="semi-bold"
            accessibilityRole="link"
            onPress={changeAddress}
            style={{ color: Hyperlink }}
          >
            update your residential address
          </Text.Utility>
          .
        </Text.H5>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: 20, paddingVertical: 16 },
  line: { marginVertical: 4 },
});
