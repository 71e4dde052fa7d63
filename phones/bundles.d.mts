export function makeBundle(system: 'android' | 'ios'): Promise<boolean>;
export default function makeBundles(): Promise<void>;
