import { randomUUID } from 'node:crypto';
import { type Person, people } from './data/people';

export type Session = { token: string; person: Person; startedAt: number };

/** Who is signed in. Every backend has its own copy of the invented people, so that journeys may change them. */
export function createSessions() {
  const open = new Map<string, Session>();
  const ended = new Map<string, Session>();
  const end = (token: string) => {
    const session = open.get(token);
    if (session) ended.set(token, session);
    open.delete(token);
  };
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
    /** Whose session it was: after its end the holder stays known until the logout. */
    findKnown: (token: string) => open.get(token) ?? ended.get(token),
    end,
    endAll: () => [...open.keys()].forEach(end),
    forget(token: string) {
      open.delete(token);
      ended.delete(token);
    },
    all: () => [...open.values()],
    /** Goes on with another backend's sessions, for the people of this one. */
    takeOver(other: { all(): Session[] }) {
      for (const session of other.all()) {
        const person = everybody.get(session.person.key);
        if (person) open.set(session.token, { ...session, person });
      }
    },
  };
}
