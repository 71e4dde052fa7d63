import { useEffect, useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { attempt } from '@/base/attempt';
import { useAppSelector } from '@/base/hooks';
import { redirectedInboxRefId } from '@/base/preference-item';
import { getLanguage } from '@/base/profile-state';
import { Theme, ThemeSelector } from '@/design-system';
import { DeviceInfoUtil, os } from '@/platform/device';
import { KeyboardAwareScrollView } from '@/platform/ui/keyboard-aware-scroll-view';
import { getExperimentAnalyticsUserProperties } from '@/profile/experiment-properties';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { HairlineDivider } from '@/shared/widgets/hairline-divider';
import { userRatingSelectors } from '@/user-ratings/user-rating-slice';
import { CopyableText, useCopying } from '../copyable-text';
import { GoodRatingTest } from './good-rating-test';
import { MenuButton, MenuButtons } from './menu-button';
import { entriesAboveForms, entriesBelowForms, entriesBelowInboxIds, lastEntries } from './menu-entries';
import { MenuForms, WebSsoForm } from './menu-forms';
import { Line, Panel } from './panel';
import { SessionPanels } from './session-panels';
import { noStoredValues, readStoredValues } from './stored-values';

/** Android makes room for the keyboard by itself. */
export const PlatformSpecificScrollView = (props: ScrollViewProps) =>
  os === 'ios' ? <KeyboardAwareScrollView {...props} /> : <ScrollView {...props} />;

function useStoredValues() {
  const [values, setValues] = useState(noStoredValues);
  useEffect(() => {
    void attempt('Reading the stored values', async () => setValues(await readStoredValues()));
  }, []);
  const clearRedirectedInboxRefId = async () => {
    await redirectedInboxRefId.clear();
    setValues((latest) => ({ ...latest, redirectedInboxRefIds: [] }));
  };
  return { ...values, clearRedirectedInboxRefId };
}

/** The developer menu. It opens every part of the app, and shows what the app has stored. */
export function DeveloperMenu() {
  const stored = useStoredValues();
  const language = useAppSelector(getLanguage);
  const experiments = useAppSelector(userProfileSelectors.getUserExperiments);
  const shownCount = useAppSelector(userRatingSelectors.eventListingShownCount);
  const { copyToClipboard, snackbar } = useCopying();
  return (
    <View style={styles.screen}>
      <PlatformSpecificScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <MenuButtons entries={entriesAboveForms} />
        <MenuForms />
        <MenuButtons entries={entriesBelowForms} />
        <Line>{`Redirected Inbox RefId: ${stored.redirectedInboxRefIds.join('')}`}</Line>
        <MenuButton
          title="Clear clearRedirectedInboxRefId Key"
          testID="clear-clearRedirectedInboxRefId-storage-key-btn"
          onPress={() => attempt('Forgetting the opened messages', stored.clearRedirectedInboxRefId)}
        />
        <MenuButtons entries={entriesBelowInboxIds} />
        <GoodRatingTest />
        <MenuButtons entries={lastEntries} />

        <Panel title="Beta version: ">
          <Line>{stored.betaVersion}</Line>
          <Line>{`Current Language (code) : ${language}`}</Line>
        </Panel>
        <Panel title="Secure storage content: ">
          <Line>Secure Storage</Line>
          <Line>{JSON.stringify(stored.secureStorageContent)}</Line>
        </Panel>
        <Panel title="Device Unique Id: ">
          <CopyableText text={DeviceInfoUtil.uniqueDeviceId} onCopy={copyToClipboard} />
        </Panel>
        <Panel title="Counts and Month for User Rating: ">
          <Line>{`Current Count: ${shownCount?.count ?? ''} `}</Line>
          <Line>{`Current Month: ${shownCount?.month ?? ''} `}</Line>
        </Panel>
        <SessionPanels />
        <Panel title="Push Token:">
          <Line>{stored.pushId}</Line>
        </Panel>
        <Panel title="User Experiments Type:">
          {Object.entries(getExperimentAnalyticsUserProperties(experiments)).map(([type, variant]) => (
            <Line key={type}>{`${type}: ${variant}`}</Line>
          ))}
        </Panel>
        <HairlineDivider />
        <WebSsoForm />
      </PlatformSpecificScrollView>
      {snackbar}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ThemeSelector.getThemeStyle(Theme.THEME_1).ViewColors.Page.Primary.Background },
  page: { padding: 20, gap: 16 },
});
