import type { ComponentProps } from 'react';
import { BaseCard } from '@/analytics/base-card';
import type { ToggleShowStatus } from '../contents-row';
import { useCardTitle } from '../labels';
import { ShowOrHideButton } from '../show-or-hide-button';

interface MaskableCardProps extends Omit<ComponentProps<typeof BaseCard>, 'headerProps' | 'customHeader'> {
  titleKey: string;
  toggleShowStatus: ToggleShowStatus;
  /** The card's name, for the analytics of its button. */
  calledIn: string;
}

/** A card with a button in its header that hides or reveals values. The items have to mask their values themselves. */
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
