import { type EnumValue, enumOf } from '@contracts/core/enumerations';

/** The possible actions of a tap on a remote item of the home page. */
export const HandleOnClickAction = enumOf({
  VIEW_PDF: 'VIEW_PDF',
  VIEW_WEB_VIEW: 'VIEW_WEB_VIEW',
  NAVIGATE_TO: 'NAVIGATE_TO',
});
export type HandleOnClickAction = EnumValue<typeof HandleOnClickAction>;
