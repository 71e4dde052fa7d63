import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Text } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { CommonKeys } from '@/i18n/translation-keys';
import { touchArea } from '@/platform/ui/touch-area';
import { LoginRequiredText } from '@/shared/widgets/login-required-text';

interface SectionHeaderProps {
  title?: string;
  /** Tells the user that the linked page may need a login. */
  loginRequired?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  testIdPrefix?: string;
  /** If false, the link is invisible, but can still be tapped. */
  showSeeAllBtn?: boolean;
  onPressSeeAll?: () => unknown;
  titleAccessibility?: string;
  seeAllAccessibility?: string;
}

export function SectionHeader(props: SectionHeaderProps) {
  const { title, onPressSeeAll, showSeeAllBtn = true, testIdPrefix, seeAllAccessibility } = props;
  const theme = useAppSelector(getTheme);
  const viewAll = useTranslation(CommonKeys.labelViewAll);
  const idOf = (part: string) => (testIdPrefix ? `${testIdPrefix}-${part}` : part);
  return (
    <View style={props.containerStyle}>
      <View style={styles.row}>
        <Text.H4
          theme={theme}
          weight="bold"
          accessibilityRole="header"
          accessibilityLabel={props.titleAccessibility}
          testID={idOf('title-text')}
          style={[styles.title, props.titleStyle]}
        >
          {title}
        </Text.H4>
        {onPressSeeAll && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={seeAllAccessibility ?? viewAll}
            testID={idOf('see-all-btn')}
            {...touchArea({ top: 12, bottom: 12 })}
            onPress={() => onPressSeeAll()}
            style={styles.link}
          >
            {showSeeAllBtn && (
              <Text.Hyperlink
                theme={theme}
                accessibilityLabel={seeAllAccessibility}
                testID={idOf('see-all-text')}
                style={styles.linkText}
              >
                {viewAll}
              </Text.Hyperlink>
            )}
          </TouchableOpacity>
        )}
      </View>
      {props.loginRequired && <LoginRequiredText theme={theme} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // If the link doesn't fit beside the title, it goes below. Otherwise phones would break long words.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  title: { flexShrink: 1 },
  link: { minWidth: 64, marginLeft: 'auto', alignItems: 'flex-end' },
  linkText: { textAlign: 'right' },
});
