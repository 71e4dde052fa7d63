import { type AppValue, appEnumeration, keysOf } from './app-enumeration';

export const YesNoIndicator = appEnumeration('YES', 'NO');
export type YesNoIndicator = AppValue<typeof YesNoIndicator>;

export const YesNoIndicators = keysOf(YesNoIndicator);
