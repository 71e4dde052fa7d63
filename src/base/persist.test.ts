import { createReducer, type Reducer } from '@reduxjs/toolkit';
import { beforeEach, describe, expect, it, vi } from 'vitest';

const stored = new Map<string, string>();
const changedElsewhere = new Map<string, () => void>();
let readItem: (key: string) => Promise<string | null>;
vi.mock('@/platform/key-value-storage', () => ({
  getItem: (key: string) => readItem(key),
  setItem: async (key: string, text: string) => void stored.set(key, text),
  removeItem: async (key: string) => void stored.delete(key),
  onChangeElsewhere: (key: string, listener: () => void) => void changedElsewhere.set(key, listener),
}));

interface Notes {
  notes: string[];
  secret: string;
  author: string | null;
  shown: { count: number; month: number | null };
}
const initial: Notes = { notes: [], secret: 'none', author: null, shown: { count: 0, month: null } };
const notesReducer: Reducer<Notes> = createReducer(initial, (builder) => {
  builder.addCase('note', (state) => ({ ...state, notes: [...state.notes, 'new'], secret: 'told' }));
});

declare module '@/base/store' {
  interface AppState {
    firstNotes?: Notes;
    secondNotes?: Notes;
  }
}

function entry(notes: unknown, others: object = {}): string {
  const members = Object.entries({ notes, ...others, _persist: { version: -1, rehydrated: true } });
  return JSON.stringify(Object.fromEntries(members.map(([name, value]) => [name, JSON.stringify(value)])));
}

/** Creates a new store, as a restart of the app does. */
async function start() {
  vi.resetModules();
  const { store, injectReducer } = await import('./store');
  const { PersistKey, persistSlice, restoreStore, flushStore } = await import('./persist');
  return {
    store,
    restoreStore,
    flushStore,
    inject: () =>
      injectReducer({
        firstNotes: persistSlice({ key: PersistKey.MENU, except: ['secret'] }, notesReducer),
        secondNotes: persistSlice({ key: PersistKey.APP, followsOtherTabs: true }, notesReducer),
      }),
  };
}

beforeEach(() => {
  stored.clear();
  readItem = async (key) => stored.get(key) ?? null;
});

describe('restoreStore', () => {
  it.each([
    ['no JSON', '{"notes":'],
    ['a member that is no JSON', '{"notes":"[oops"}'],
    ['null', 'null'],
  ])('restores the other slices if one entry is %s', async (_, broken) => {
    stored.set('persist:APP', broken);
    stored.set('persist:MENU', entry(['kept']));
    const { store, restoreStore, inject } = await start();
    inject();
    await restoreStore();
    expect(store.getState().firstNotes).toMatchObject({ notes: ['kept'], secret: 'none' });
    expect(store.getState().secondNotes).toMatchObject(initial);
  });

  it.each([
    [{ notes: 'a note' }, {}],
    [{ notes: { first: 'a note' } }, {}],
    [{ notes: [null, 'a note'] }, { notes: ['a note'] }],
    [{ secret: null }, { secret: null }],
    [{ author: { name: 'Ada' } }, {}],
    [{ author: 'Ada' }, { author: 'Ada' }],
    [{ shown: 3 }, {}],
    [{ shown: { count: null, month: {} } }, {}],
    [{ shown: { month: 12 } }, { shown: { count: 0, month: 12 } }],
    [{ shown: { count: 3, month: 12 } }, { shown: { count: 3, month: 12 } }],
  ])('restores from %j the members that have the right type', async (members, expected) => {
    stored.set('persist:APP', entry(['kept'], members));
    const { store, restoreStore, inject } = await start();
    inject();
    await restoreStore();
    const notes = 'notes' in members ? [] : ['kept'];
    expect(store.getState().secondNotes).toMatchObject({ ...initial, notes, ...expected });
  });

  it('finishes even if the storage fails or never answers', async () => {
    readItem = (key) => (key === 'persist:APP' ? Promise.reject(new Error('disk')) : new Promise(() => {}));
    const { store, restoreStore, inject } = await start();
    vi.useFakeTimers();
    inject();
    const done = vi.fn();
    restoreStore().then(done);
    await vi.advanceTimersByTimeAsync(10_000);
    vi.useRealTimers();
    expect(done).toHaveBeenCalledTimes(1);
    expect(store.getState().firstNotes).toMatchObject(initial);
  });

  it('finishes if nothing is persisted', async () => {
    const { restoreStore } = await start();
    await expect(restoreStore()).resolves.toBeUndefined();
  });

  it('stores later changes, except for the excluded members', async () => {
    const { store, restoreStore, inject } = await start();
    inject();
    await restoreStore();
    store.dispatch({ type: 'note' });
    await vi.waitFor(() => expect(stored.get('persist:MENU')).toContain('new'));
    expect(stored.get('persist:MENU')).not.toContain('told');

    const next = await start();
    next.inject();
    await next.restoreStore();
    expect(next.store.getState().firstNotes).toMatchObject({ notes: ['new'], secret: 'none' });
    expect(next.store.getState().secondNotes).toMatchObject({ notes: ['new'], secret: 'told' });
  });

  it('stores changes immediately on a flush, without changing the state', async () => {
    const { store, restoreStore, flushStore, inject } = await start();
    inject();
    await restoreStore();
    store.dispatch({ type: 'note' });
    const shown = store.getState().firstNotes;
    await flushStore();
    expect(stored.get('persist:MENU')).toContain('new');
    expect(store.getState().firstNotes).toBe(shown);
  });

  it('adds to what another browser tab has stored meanwhile', async () => {
    const { store, restoreStore, inject } = await start();
    inject();
    await restoreStore();
    stored.set('persist:APP', entry(['from another tab']));
    changedElsewhere.get('persist:APP')?.();
    await vi.waitFor(() => expect(store.getState().secondNotes?.notes).toEqual(['from another tab']));
    store.dispatch({ type: 'note' });
    await vi.waitFor(() => expect(stored.get('persist:APP')).toContain(String.raw`[\"from another tab\",\"new\"]`));
  });
});
