import type { ComponentProps } from 'react';
import { BaseCard } from '@/analytics/base-card';
import type { ToggleShowStatus } from '../contents-row';
import { useCardTitle } from '../labels';
import { ShowOrHideButton } from '../show-or-hide-button';

interface MaskableCardProps extends Omit<ComponentProps<typeof BaseCard>, 'headerProps' | 'customHeader'> {
  titleKey: string;
  toggleShowStatus: ToggleShowStatus;
  /** The card in the analytics of its button. */
  calledIn: string;
}

/** A card that has a button in its header to hide and reveal values. What it masks is up to its items. */
export function MaskableCard({ titleKey, toggleShowStatus, calledIn, ...card }: MaskableCardProps) {
  const title = useCardTitle(titleKey);
  const element = (
    <ShowOrHideButton
      theme={card.theme}
      isShow={toggleShowStatus.isShow}
      onClick={toggleShowStatus.onPress}
      calledIn={calledIn}
    />
  );
  return <BaseCard {...card} headerProps={{ ...title, customItem: { element, alignment: 'right' } }} />;
}
