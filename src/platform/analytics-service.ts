import { collector } from './collector';

type FlatParameters = Record<string, string | number | boolean | null | undefined>;

export function logEvent(name: string, parameters: FlatParameters = {}): void {
  collector.collect('event', name, parameters);
}

export function logScreenView(parameters: { screen_name: string; screen_class?: string }): void {
  collector.collect('screen', 'screen_view', parameters);
}

export function setUserId(id: string | null): void {
  collector.collect('user', 'user_id', { value: id });
}

export function setUserProperty(name: string, value: string | null): void {
  collector.collect('property', name, { value });
}

export function setUserProperties(properties: Record<string, string | null>): void {
  for (const [name, value] of Object.entries(properties)) setUserProperty(name, value);
}
