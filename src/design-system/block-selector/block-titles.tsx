import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../text';
import { useWholeWords } from '../text/whole-words';
import { type Theme, ThemeSelector } from '../theme';
import { type BlockState, colorsOfState } from './block-selector-state';

export type BlockTitlesProps = BlockState & {
  title: string;
  secondaryTitle?: string;
  iconName?: ComponentProps<typeof FontAwesome>['name'];
  showIcon?: boolean;
  theme?: Theme;
  /** Id of the first line's element. */
  titleId?: string;
};

/** One or two lines of text, with a tick at the right end of the block if it is selected. */
export function BlockTitles(props: BlockTitlesProps) {
  const { title, secondaryTitle, selected, iconName = 'check', showIcon = true, theme, titleId } = props;
  const { onLayout, sizeOf } = useWholeWords();
  const { ComponentColors, IconStyles, TextStyles } = ThemeSelector.getThemeStyle(theme);
  const line = [{ color: colorsOfState(props, ComponentColors).Text }, !showIcon && styles.centred];
  return (
    <>
      <View onLayout={onLayout} style={[styles.titles, showIcon && styles.besideIcon]}>
        <Text.H4 id={titleId} theme={theme} style={[line, sizeOf(title, TextStyles.h4.fontSize)]}>
          {title}
        </Text.H4>
        {secondaryTitle ? (
          <Text.Body
            theme={theme}
            testID="secondaryTitle"
            style={[line, sizeOf(secondaryTitle, TextStyles.body.fontSize)]}
          >
            {secondaryTitle}
          </Text.Body>
        ) : null}
      </View>
      {showIcon && selected && (
        <View testID="selectionIcon" pointerEvents="none" style={styles.icon}>
          <FontAwesome
            name={iconName}
            style={[IconStyles.AppIcons.Base, { color: ComponentColors.Selector.Active.Icon }]}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // The width starts at 0, so that blocks in a row are equally wide, whatever their titles.
  titles: { width: 0, flexGrow: 1 },
  // Reserves space for the tick, so that a tap doesn't change the line breaks.
  besideIcon: { marginRight: 36 },
  centred: { textAlign: 'center' },
  icon: { position: 'absolute', right: 20 },
});
