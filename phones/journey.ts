import { expect, test } from 'vitest';
import { ADDRESS } from './address';
import { type Launch, Phone, until } from './phone';
import type { System } from './system/device';

export type { Phone };

async function closed(phone: Phone, journey: Promise<void>): Promise<void> {
  try {
    await journey;
  } finally {
    phone.end();
  }
  expect(phone.errors, 'errors of the app').toEqual([]);
}

/** A journey on an Android phone and on an iPhone, each with a backend of its own. */
export function onPhones(
  name: string,
  journey: (phone: Phone) => Promise<void>,
  systems: System[] = ['android', 'ios'],
) {
  test.for(systems)(`${name} (%s)`, async (system) => {
    const phone = new Phone(system);
    await closed(phone, journey(phone));
  });
}

async function logIn(phone: Phone, person: string): Promise<void> {
  const name = phone.backend.state.sessions.person(person)?.name;
  if (!name) throw new Error(`Nobody has the key "${person}"`);
  phone.start();
  await phone.press("Let's get started");
  const page = await phone.page('Who are you?');
  page.press(name);
  page.press('Log in');
  (await phone.page('Share your data')).press('Agree');
  // Seniors choose their language first.
  await until(
    () => phone.sees('Next') || phone.sees(/^Home/, { role: 'tab' }),
    () => 'The login led nowhere',
  );
  if (phone.sees('Next')) await phone.press('Next');
  await phone.atHome();
}

/** By system and person a phone on which they have logged in by hand. */
const loggedIn = new Map<string, Phone>();

/** Starts the app of somebody who has logged in before, and whose session is open. */
export async function startAs(phone: Phone, person: string, options?: Launch): Promise<void> {
  const { device, backend, system } = phone;
  const key = `${system} ${person}`;
  const before = loggedIn.get(key) ?? new Phone(system);
  if (!loggedIn.has(key)) await closed(before, logIn(before, person));
  loggedIn.set(key, before);
  for (const entry of before.device.storage) device.storage.set(...entry);
  for (const entry of before.device.keychain) device.keychain.set(...entry);
  const owner = backend.state.sessions.person(person);
  if (owner) {
    const { token } = backend.state.sessions.start(owner);
    device.cookies.keep(ADDRESS, `QELToken=${token}; Max-Age=86400`);
  }
  phone.start(options);
}
