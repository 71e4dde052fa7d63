import { memo, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Collapsible } from '@/platform/ui/collapsible';
import { AccessibilityOnly } from '../accessibility';
import { ViewStyles } from '../theme';
import { AccordionSelector, type AccordionSelectorProps } from './accordion-selector';

type AccordionProps = Pick<
  AccordionSelectorProps,
  'title' | 'hasError' | 'iconSrc' | 'iconStyle' | 'textStyle' | 'selectorStyle'
> &
  Partial<Pick<AccordionSelectorProps, 'testID'>> & {
    /** Screen readers read it in place of the title. Default: "accordion". */
    accessibilityLabel?: string;
    /** These three props are read on the first render only. */
    collapsed?: boolean;
    selectorStyleType?: AccordionSelectorProps['selectorStyleType'];
    theme?: AccordionSelectorProps['theme'];
    /** Tells screen readers where the content begins and ends. */
    readOutRegion?: boolean;
    style?: StyleProp<ViewStyle>;
    children?: ReactNode;
  };

/** A section whose header shows and hides its content. */
export const Accordion = memo(function Accordion(props: AccordionProps) {
  const { title = '', readOutRegion = false, accessibilityLabel = 'accordion', testID, style, children } = props;
  const [collapsed, setCollapsed] = useState(props.collapsed ?? true);
  const [theme] = useState(props.theme);
  const [selectorStyleType] = useState(props.selectorStyleType ?? 'default');
  const state = collapsed ? 'Collapsed' : 'Expanded';
  return (
    <View testID={`${testID ?? ''}Accordion`} style={[styles.fullWidth, style]}>
      <AccordionSelector
        title={title}
        collapsed={collapsed}
        hasError={props.hasError}
        iconSrc={props.iconSrc}
        iconStyle={props.iconStyle}
        textStyle={props.textStyle}
        selectorStyle={props.selectorStyle}
        selectorStyleType={selectorStyleType}
        hasLargeCaret={selectorStyleType !== 'default'}
        accessibilityLabel={`${accessibilityLabel} , ${state}`}
        testID={`${testID ?? 'accordionSelector'}${state}`}
        theme={theme}
        onPress={() => setCollapsed(!collapsed)}
      />
      <Collapsible collapsed={collapsed}>
        {readOutRegion && <AccessibilityOnly accessibilityLabel={`here is ${title} region`} />}
        {children}
        {readOutRegion && <AccessibilityOnly readLast accessibilityLabel={`end of ${title} region`} />}
      </Collapsible>
    </View>
  );
});

const styles = StyleSheet.create({
  // The background and the borders reach the edges of the screen. The header insets its own content.
  fullWidth: { ...ViewStyles.FullWidth, paddingHorizontal: 0 },
});
