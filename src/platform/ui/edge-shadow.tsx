import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export type ShadowEdge = 'top' | 'right' | 'bottom' | 'left';

export interface EdgeShadowProps {
  /** The edges of the content that throw a shadow. */
  edges: Partial<Record<ShadowEdge, boolean>>;
  /** The colour at the content's edge, and the one it fades to. */
  color?: string;
  fadedColor?: string;
  /** How far the shadow reaches beyond the content. */
  size?: number;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const EDGES: ShadowEdge[] = ['top', 'right', 'bottom', 'left'];

/** Draws its children with a soft shadow outside the chosen edges, which takes no room in the layout. */
export function EdgeShadow(props: EdgeShadowProps) {
  const { edges, color = '#00000040', fadedColor = '#00000000', size = 8, children, style, testID } = props;
  return (
    <View style={style} testID={testID}>
      {EDGES.filter((edge) => edges[edge]).map((edge) => {
        const across = edge === 'left' || edge === 'right';
        const darkFirst = edge === 'bottom' || edge === 'right';
        return (
          <LinearGradient
            key={edge}
            pointerEvents="none"
            colors={darkFirst ? [color, fadedColor] : [fadedColor, color]}
            start={{ x: 0, y: 0 }}
            end={across ? { x: 1, y: 0 } : { x: 0, y: 1 }}
            style={[
              styles.strip,
              across ? styles.upright : styles.flat,
              across ? { width: size } : { height: size },
              { [edge]: -size },
            ]}
          />
        );
      })}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { position: 'absolute' },
  flat: { left: 0, right: 0 },
  upright: { top: 0, bottom: 0 },
});
