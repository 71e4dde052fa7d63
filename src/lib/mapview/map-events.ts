/** Events that the map page sends to the app. */
export const EVENT_TYPES = {
  MAP_READY: 'mapReady',
  MAP_DRAG: 'mapDrag',
  MAP_LOCATION_BOUNDS: 'mapLocationBounds',
  MAP_LOCATION_SELECTED: 'mapLocationSelected',
  MAP_PRESS: 'mapPress',
  LOG: 'log',
} as const;
export type EventType = (typeof EVENT_TYPES)[keyof typeof EVENT_TYPES];

export class QelMapEvent {
  constructor(
    readonly type: EventType,
    /** The marker's id, or the text of a log line. */
    readonly id = '',
  ) {}

  getStringifiedEvent(): string {
    const { type, id } = this;
    return JSON.stringify({ type, id });
  }
}

/** Undefined when the message isn't an event: pages may send anything. Events of unknown types are returned, too. */
export function parseMapEvent(message: string): { type: unknown; id: string } | undefined {
  try {
    const event: unknown = JSON.parse(message);
    if (typeof event !== 'object' || event === null || !('type' in event)) return undefined;
    return { type: event.type, id: 'id' in event && typeof event.id === 'string' ? event.id : '' };
  } catch {
    return undefined;
  }
}
