import { createConfiguration } from './configuration/configuration';
import { createContent } from './content/content-library';
import { createLinks } from './dynamic-links';
import { createInbox } from './notification/inbox';
import { createPush } from './push';
import { createScenario } from './scenario';
import { createSessions } from './sessions';

/** The whole state of one local backend. Nothing is kept at module level, so each journey can start its own. */
export function createState() {
  const push = createPush();
  return {
    scenario: createScenario(),
    configuration: createConfiguration(),
    content: createContent(),
    links: createLinks(),
    push,
    /** Other routers can report here what they have done for a person: see `add`. */
    inbox: createInbox(push),
    sessions: createSessions(),
    collected: [] as unknown[],
    /** The latest requests that were answered, for journeys that count them. */
    requests: [] as { method: string; path: string; status: number }[],
  };
}

export type BackendState = ReturnType<typeof createState>;
