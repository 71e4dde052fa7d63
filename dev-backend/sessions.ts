import { randomUUID } from 'node:crypto';
import { type Person, people } from './data/people';

export type Session = { token: string; person: Person; startedAt: number };

/** Who is signed in. Every backend has its own copy of the invented people, so that journeys may change them. */
export function createSessions() {
  const open = new Map<string, Session>();
  const everybody = new Map(people().map((person) => [person.key, person]));
  return {
    person: (key: string) => everybody.get(key),
    people: () => [...everybody.values()],
    start(person: Person): Session {
      const session = { token: randomUUID(), person, startedAt: Date.now() };
      open.set(session.token, session);
      return session;
    },
    find: (token: string) => open.get(token),
    end: (token: string) => open.delete(token),
    endAll: () => open.clear(),
  };
}
