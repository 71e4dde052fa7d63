// Random values for the sample records.

/** Both limits are included. */
export const wholeNumber = (min = 0, max = 99_999): number => min + Math.floor(Math.random() * (max - min + 1));
export const truthValue = (): boolean => Math.random() < 0.5;
export const sometimes = <T>(make: () => T): T | undefined => (truthValue() ? make() : undefined);
export const oneOf = <T>(values: readonly T[]): T => values[wholeNumber(0, values.length - 1)] as T;

const characters = (alphabet: string, length: number) => Array.from({ length }, () => oneOf([...alphabet])).join('');

export const digits = (min: number, max = min): string => characters('0123456789', wholeNumber(min, max));
export const lettersAndDigits = (length: number): string =>
  characters('ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789', length);
/** Looks like the first group of a UUID. */
export const shortId = (): string => characters('0123456789abcdef', 8);
export const uuid = (): string =>
  'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'.replace(/x/g, () => characters('0123456789abcdef', 1));

const NOUNS = ['anchor', 'bridge', 'cedar', 'ferry', 'garden', 'harbour', 'lantern', 'meadow', 'orchard', 'windmill'];
const ADJECTIVES = ['brave', 'bright', 'calm', 'friendly', 'gentle', 'lively', 'patient', 'quiet', 'steady', 'warm'];
const VERBS = ['connect', 'discover', 'enjoy', 'grow', 'repair', 'share', 'support', 'welcome'];

const capitalised = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);
const noun = () => oneOf(NOUNS);

export const words = (count = 3): string => Array.from({ length: count }, noun).join(' ');
export const sentence = (count = wholeNumber(3, 10)): string => `${capitalised(words(count))}.`;
export const paragraph = (): string => Array.from({ length: 3 }, () => sentence()).join(' ');
export const slogan = (): string => capitalised(`${oneOf(ADJECTIVES)} ${oneOf(ADJECTIVES)} ${noun()}`);
export const buzzPhrase = (): string => `${oneOf(VERBS)} ${oneOf(ADJECTIVES)} ${noun()}s`;
export const companyName = (): string => `${capitalised(noun())} ${oneOf(['Cooperative', 'Trust', 'Works'])}`;

export const webAddress = (): string => `https://${noun()}.example/${noun()}`;
export const imageAddress = (): string => `https://pictures.example/${noun()}.png`;
export const emailAddress = (): string => `${noun()}.${noun()}@post.example`;
export const streetName = (): string => `${capitalised(noun())} ${oneOf(['Avenue', 'Close', 'Lane', 'Road'])}`;
export const streetAddress = (): string => `${wholeNumber(1, 99)} ${streetName()} #${digits(2)}-${digits(2)}`;
export const latitude = (): string => String(wholeNumber(-900_000, 900_000) / 10_000);
export const longitude = (): string => String(wholeNumber(-1_800_000, 1_800_000) / 10_000);

const HOUR = 3_600_000;
const hoursFromNow = (hours: number) => new Date(Date.now() + hours * HOUR);
export const past = (): Date => hoursFromNow(-wholeNumber(1, 8760));
export const future = (): Date => hoursFromNow(wholeNumber(1, 8760));
export const recent = (): Date => hoursFromNow(-wholeNumber(1, 48));
