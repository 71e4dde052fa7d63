import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '../text';
import { ThemeSelector } from '../theme';

type NoRecordsFoundProps = {
  title: string;
  bodyText?: string;
  image: ImageSourcePropType;
  children?: ReactNode;
  /** Style of the inner column. */
  style?: StyleProp<ViewStyle>;
};

/** Shown in place of an empty list. */
export function NoRecordsFound({ title, bodyText, image, children, style }: NoRecordsFoundProps) {
  const { Background } = ThemeSelector.getThemeStyle().ViewColors.Page.Secondary;
  return (
    <View style={[styles.page, { backgroundColor: Background }]}>
      <View style={[styles.column, style]}>
        <Image source={image} resizeMode="contain" style={styles.image} />
        <Text.H4 style={styles.text}>{title}</Text.H4>
        {bodyText ? <Text.Body style={styles.text}>{bodyText}</Text.Body> : null}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  column: { paddingHorizontal: 20, alignItems: 'center', maxWidth: '100%' },
  image: { marginBottom: 30, maxWidth: '100%' },
  text: { textAlign: 'center' },
});
