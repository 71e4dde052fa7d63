import { Button, type Theme } from '@/design-system';
import type { TransferOrPayment } from '../../transfer-or-payment';

interface CTAStaticButtonProps {
  theme?: Theme;
  transferOrPayment: TransferOrPayment;
  onClickHandler: () => unknown;
}

/** Replaces the slider on phones without animations. */
export const CTAStaticButton = ({ theme, transferOrPayment, onClickHandler }: CTAStaticButtonProps) => (
  <Button theme={theme} title={`Make ${transferOrPayment}`} onPress={onClickHandler} style={{ width: '100%' }} />
);
