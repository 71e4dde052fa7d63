import { StyleSheet, View } from 'react-native';
import { dismissGlobalModal } from '@/base/common-slice';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Button, Text } from '@/design-system';
import { OpenAppSetting } from './settings';

interface Props {
  title: string;
  description?: string;
  showSettingsBtn?: boolean;
}

/** Contents for `showGlobalModal`. */
export function GoToSettingsModal({ title, description, showSettingsBtn }: Props) {
  const theme = useAppSelector(getTheme);
  const dispatch = useAppDispatch();
  const dismiss = () => dispatch(dismissGlobalModal());
  const goToSettings = () => {
    dismiss();
    return OpenAppSetting();
  };
  return (
    <View>
      <Text.H4 theme={theme} style={styles.centred} accessibilityRole="header">
        {title}
      </Text.H4>
      {description && (
        <Text.Body theme={theme} style={[styles.centred, styles.below]}>
          {description}
        </Text.Body>
      )}
      {showSettingsBtn && <Button theme={theme} title="Go to Settings" onPress={goToSettings} style={styles.below} />}
      <Button theme={theme} design="light" title="Cancel" onPress={dismiss} style={[styles.below, styles.bordered]} />
    </View>
  );
}

export const CameraAccessModal = (
  <GoToSettingsModal
    title="Unable to access camera"
    description="You can scan QR codes, take and upload photos. Go to Settings and allow Kindora to access your camera."
    showSettingsBtn
  />
);

export const NoCameraModal = <GoToSettingsModal title="No camera found" />;

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  below: { marginTop: 16 },
  bordered: { borderWidth: 1 },
});
