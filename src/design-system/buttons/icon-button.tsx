import {
  Image,
  type ImageSourcePropType,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
} from 'react-native';
import { touchArea } from '@/platform/ui/touch-area';
import { Icons } from '../icons';

type CloseButtonProps = Omit<TouchableOpacityProps, 'children'> & {
  design?: 'primary' | 'secondary' | 'tertiary';
  /** Replaces the picture of `design`. */
  imageSource?: ImageSourcePropType;
};

const pictures = {
  primary: Icons.Button.PrimaryIcon,
  secondary: Icons.Button.SecondaryIcon,
  tertiary: Icons.Button.TertiaryIcon,
};

function CloseButton({ design = 'primary', imageSource, style, ...touchableProps }: CloseButtonProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="close"
      {...touchArea(2)}
      {...touchableProps}
      style={[styles.box, style]}
    >
      <Image source={imageSource ?? pictures[design]} style={styles.picture} resizeMode="cover" />
    </TouchableOpacity>
  );
}

export const IconButton = { Close: CloseButton };

const styles = StyleSheet.create({
  box: { backgroundColor: 'transparent', alignItems: 'center', justifyContent: 'center' },
  picture: { width: 40, height: 40 },
});
