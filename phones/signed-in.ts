import { ADDRESS, COOKIE_DOMAIN } from './address';
import { type Launch, Phone, until } from './phone';
import type { Device } from './system/device';

/** Logs in on the identity service's pages. Without a name, logs in the person who is preselected there. */
export async function logIn(phone: Phone, name?: string): Promise<void> {
  const page = await phone.page('Who are you?');
  if (name) page.press(name);
  page.press('Log in');
  (await phone.page('Share your data')).press('Agree');
}

/** Logs a person in through the app's pages. Returns the device with everything that the app has stored. */
async function signIn(phone: Phone, person: string): Promise<Device> {
  const name = phone.backend.state.sessions.person(person)?.name;
  if (!name) throw new Error(`Nobody has the key "${person}"`);
  try {
    phone.start();
    await phone.press("Let's get started");
    await logIn(phone, name);
    // Seniors choose their language first.
    await until(
      () => phone.sees('Next') || phone.sees(/^Home/, { role: 'tab' }),
      () => 'The login led nowhere',
    );
    if (phone.sees('Next')) await phone.press('Next');
    await phone.atHome();
    // Without a finished sync, a later start would take the service's language, see `inLanguage`.
    await until(
      () => phone.device.storage.get('isUserProfileSynced') === 'true',
      () => 'The profile never came',
    );
  } finally {
    phone.end();
  }
  if (phone.errors.length > 0) throw new Error(`Errors of the app during the login: ${phone.errors.join('\n')}`);
  return phone.device;
}

/** The logged-in devices by system and person. Each person has to log in only once. */
const loggedIn = new Map<string, Promise<Device>>();

/** Changes a stored value as if the person had just chosen another language. */
export function inLanguage(language: string, name: string, value: string): string {
  if (!name.endsWith('persist:USER_PROFILE')) return value;
  return JSON.stringify({ ...JSON.parse(value), language: JSON.stringify(language) });
}

interface Start extends Launch {
  /** EN, ZH, MS or TA */
  language?: string;
}

/** Starts the app for a person who has logged in before, and whose session is open. */
export async function startAs(phone: Phone, person: string, { language, ...launch }: Start = {}): Promise<void> {
  const { device, backend, system } = phone;
  const key = `${system} ${person}`;
  const login = loggedIn.get(key) ?? signIn(new Phone(system), person);
  loggedIn.set(key, login);
  const before = await login;
  for (const [name, value] of before.storage)
    device.storage.set(name, language ? inLanguage(language, name, value) : value);
  for (const entry of before.keychain) device.keychain.set(...entry);
  const owner = backend.state.sessions.person(person);
  if (owner) {
    const { token } = backend.state.sessions.start(owner);
    device.cookies.keep(ADDRESS, `QELToken=${token}; Max-Age=86400; Domain=${COOKIE_DOMAIN}`);
  }
  phone.start(launch);
}
