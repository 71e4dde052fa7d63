import { type EnumValue, enumOf } from '@contracts/core/enumerations';

/** What a press on one of the home page's remote items does. */
export const HandleOnClickAction = enumOf({
  VIEW_PDF: 'VIEW_PDF',
  VIEW_WEB_VIEW: 'VIEW_WEB_VIEW',
  NAVIGATE_TO: 'NAVIGATE_TO',
});
export type HandleOnClickAction = EnumValue<typeof HandleOnClickAction>;
