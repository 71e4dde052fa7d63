import { randomUUID } from 'node:crypto';
import { type Person, people } from './data/people';

export type Session = { token: string; person: Person; startedAt: number };

/** Keeps track of who is signed in. Each backend has its own copy of the invented people, which journeys may change. */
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
    /** Also finds a session that has ended: its person stays known until the logout. */
    findKnown: (token: string) => open.get(token) ?? ended.get(token),
    end,
    endAll: () => [...open.keys()].forEach(end),
    forget(token: string) {
      open.delete(token);
      ended.delete(token);
    },
    all: () => [...open.values()],
    /** Copies the open sessions of another backend, for the same people of this one. */
    takeOver(other: { all(): Session[] }) {
      for (const session of other.all()) {
        const person = everybody.get(session.person.key);
        if (person) open.set(session.token, { ...session, person });
      }
    },
  };
}
