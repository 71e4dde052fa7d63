import { CardBase } from './card-base';
import { CardButton } from './card-button';
import { CardDetail } from './card-detail';
import { CardCategory, CardImage } from './card-head';
import { CardOptionItem, CardOptionsPanel } from './card-options';
import { CardDescription, CardSmallTitle, CardTitle } from './card-text';

/** The parts of a card. `Card.Base` contains the others, one below the other. */
export const Card = {
  Base: CardBase,
  Category: CardCategory,
  Image: CardImage,
  Detail: CardDetail,
  Title: CardTitle,
  SmallTitle: CardSmallTitle,
  Description: CardDescription,
  Button: CardButton,
  OptionsPanel: CardOptionsPanel,
  OptionItem: CardOptionItem,
};
