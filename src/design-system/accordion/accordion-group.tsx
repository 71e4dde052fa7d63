import { memo, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Collapsible } from '@/platform/ui/collapsible';
import { ViewStyles } from '../theme';
import { AccordionSelector, type AccordionSelectorProps } from './accordion-selector';

export type AccordionSection = Pick<AccordionSelectorProps, 'iconSrc' | 'iconStyle'> & {
  title: string;
  /** Shown above the content, while the section is open. */
  header?: ReactNode;
  content?: ReactNode;
  error?: boolean;
  onExpand?: () => void;
  onFold?: () => void;
};

type AccordionGroupProps = Pick<AccordionSelectorProps, 'selectorStyle' | 'textStyle' | 'accessible'> &
  Partial<Pick<AccordionSelectorProps, 'selectorStyleType' | 'testID' | 'accessibilityLabel'>> & {
    sections: readonly AccordionSection[];
    /** Indexes of the sections that are open at first. Like `theme`, read on the first render only. */
    activeSections?: readonly number[];
    /** Lets several sections be open at once. */
    expandMultiple?: boolean;
    theme?: AccordionSelectorProps['theme'];
  };

/** A list of sections that open and close. */
export const AccordionGroup = memo(function AccordionGroup(props: AccordionGroupProps) {
  const { sections, expandMultiple = false, testID } = props;
  const [activeSections, setActiveSections] = useState(props.activeSections ?? []);
  const [theme] = useState(props.theme);

  const press = (position: number, { onExpand, onFold }: AccordionSection) => {
    const isOpen = activeSections.includes(position);
    const others = expandMultiple ? activeSections.filter((active) => active !== position) : [];
    setActiveSections(isOpen ? others : [...others, position]);
    // A section that closes because another one opens doesn't call `onFold`.
    if (isOpen) onFold?.();
    else onExpand?.();
  };

  return (
    <View testID={`${testID ?? ''}Accordion`} style={styles.fullWidth}>
      {sections.map((section, position) => {
        const collapsed = !activeSections.includes(position);
        return (
          <View key={`section-${position + 1}`} testID={`${testID ?? ''}${position}Accordion`}>
            <AccordionSelector
              title={section.title}
              collapsed={collapsed}
              hasError={section.error}
              iconSrc={section.iconSrc}
              iconStyle={section.iconStyle}
              textStyle={props.textStyle}
              selectorStyle={props.selectorStyle}
              selectorStyleType={props.selectorStyleType ?? 'default'}
              accessibilityLabel={props.accessibilityLabel ?? section.title}
              accessible={props.accessible}
              testID={`${testID ?? 'accordionSelector'}${collapsed}`}
              theme={theme}
              onPress={() => press(position, section)}
            />
            <Collapsible collapsed={collapsed}>
              {section.header}
              {section.content}
            </Collapsible>
          </View>
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({
  fullWidth: { ...ViewStyles.FullWidth, paddingHorizontal: 0 },
});
