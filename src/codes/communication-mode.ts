import { type AppValue, appEnumeration, keysOf } from './app-enumeration';

export const CommunicationMode = appEnumeration('EMAIL', 'SMS');
export type CommunicationMode = AppValue<typeof CommunicationMode>;

export const CommunicationModes = keysOf(CommunicationMode);
