import { Icons } from '@/design-system';
import { type BarButton, NavBarBase } from '@/navigation/helpers/nav-bar-base';

interface NavBarWithNavArrowsProps {
  title?: string;
  subtitle?: string;
  /** Whether title and subtitle are translation keys. */
  translation?: boolean;
  dismissButton: BarButton;
  showNavigationArrows?: boolean;
  backNavigationOnPress?: () => void;
  forwardNavigationOnPress?: () => void;
  /** Called by the reload button. */
  ellipsisOnPress?: () => void;
  isBackNavigationActive?: boolean;
  isForwardNavigationActive?: boolean;
}

const { BackActive, BackDisabled, ForwardActive, ForwardDisabled, Refresh } = Icons.Navbar;
const nothing = () => {};

export function NavBarWithNavArrows({
  title,
  subtitle,
  translation,
  dismissButton,
  showNavigationArrows = false,
  backNavigationOnPress = nothing,
  forwardNavigationOnPress = nothing,
  ellipsisOnPress,
  isBackNavigationActive = false,
  isForwardNavigationActive = false,
}: NavBarWithNavArrowsProps) {
  const back: BarButton = {
    testID: 'navbar-button-back-arrow',
    accessibilityLabel: 'back',
    imageSource: isBackNavigationActive ? BackActive : BackDisabled,
    action: isBackNavigationActive ? backNavigationOnPress : nothing,
  };
  const forward: BarButton = {
    testID: 'navbar-button-forward-arrow',
    accessibilityLabel: 'forward',
    imageSource: isForwardNavigationActive ? ForwardActive : ForwardDisabled,
    action: isForwardNavigationActive ? forwardNavigationOnPress : nothing,
  };
  return (
    <NavBarBase
      title={title}
      subtitle={subtitle}
      translation={translation}
      leftButtons={[dismissButton, showNavigationArrows && back]}
      // In order from the right edge.
      rightButtons={
        showNavigationArrows ? [{ name: 'refresh', imageSource: Refresh, action: ellipsisOnPress }, forward] : undefined
      }
    />
  );
}
