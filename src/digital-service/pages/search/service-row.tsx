import { StyleSheet, TouchableOpacity } from 'react-native';
import { Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { TextHighlighter } from '@/platform/ui/text-highlighter';

/** A search result or a recent search. Recent searches have no group. */
export interface ListedService {
  readonly uuid: string;
  readonly contentId: string;
  readonly title?: string;
  readonly eserviceGroupName?: string;
}

interface ServiceRowProps {
  service: ListedService;
  /** These words are bold in the title. */
  searchWords?: readonly string[];
  onPress: () => void;
  theme?: Theme;
  testID: string;
}

export function ServiceRow({ service, searchWords = [], onPress, theme, testID }: ServiceRowProps) {
  const { title = '', eserviceGroupName } = service;
  const { TextStyles, TextColors, ViewColors } = ThemeSelector.getThemeStyle(theme);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      testID={testID}
      onPress={onPress}
      style={[styles.row, { borderBottomColor: ViewColors.Page.Primary.Border }]}
    >
      {!!eserviceGroupName && (
        <Text.XSmall theme={theme} weight="semi-bold" numberOfLines={1} style={{ color: TextColors.Secondary }}>
          {eserviceGroupName}
        </Text.XSmall>
      )}
      <TextHighlighter
        textToHighlight={title}
        searchWords={searchWords}
        highlightStyle={TextStyles.bodyBold}
        allowFontScaling={false}
        numberOfLines={1}
        style={TextStyles.body}
      />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingVertical: 14, borderBottomWidth: 1 },
});
