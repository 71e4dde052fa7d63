// Pictures of one route of the built app: npm run pictures -- ROUTE [options]; without a route it tells the options.
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join, relative, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { type Browser, chromium, type Page, type Request } from 'playwright-core';
import { people } from '../dev-backend/data/people';
import { chromiumOptions, openPhone, type SignedIn } from '../e2e/phone';
import { signIn } from '../e2e/signed-in';

const SIZES = [
  { width: 390, height: 844 },
  { width: 320, height: 568 },
];
const NOBODY = 'nobody';
const persons = [...people().map((person) => person.key), NOBODY];
const [anybody = NOBODY] = persons;

const usage = `npm run pictures -- ROUTE [options]

  --as PERSON         ${persons.join(', ')} (${anybody}, if not given)
  --log-in            log in anew; a login is kept for a day
  --language CODE     EN, ZH, MS or TA
  --with JSON         the route's parameters
  --scenario JSON     what the local backend is to do, as for POST /dev/scenario
  --tap TEXT          steps before the picture, in the order given: press what shows this text or has it as label,
  --type LABEL=TEXT   fill in a field,
  --scroll TEXT       scroll to a text,
  --wait MS           wait
  --long              the whole length of the page
  --to FOLDER         (.cache/pictures)

npm run pictures -- appointmentListingPage --as senior
npm run pictures -- dsButtonsPage --with '{"id": 7}' --scenario '{"rules": [{"route": "/recordia", "status": 500}]}'`;

const options = {
  as: { type: 'string', default: anybody },
  'log-in': { type: 'boolean' },
  language: { type: 'string' },
  with: { type: 'string', default: '{}' },
  scenario: { type: 'string' },
  tap: { type: 'string', multiple: true },
  type: { type: 'string', multiple: true },
  scroll: { type: 'string', multiple: true },
  wait: { type: 'string', multiple: true },
  long: { type: 'boolean' },
  to: { type: 'string', default: join('.cache', 'pictures') },
} as const;

/** Long enough for a transition between pages. */
const QUIET_MS = 900;
/** What hasn't been answered by then is part of the picture. */
const PATIENCE_MS = 6000;

/** Ready when something is written on the page, and no answer has come or been waited for during a moment. */
function watchRequests(page: Page) {
  const open = new Set<Request>();
  let lastChange = Date.now();
  const change = () => {
    lastChange = Date.now();
  };
  const end = (request: Request) => {
    if (open.delete(request)) change();
  };
  page.on('request', (request) => {
    if (request.resourceType() === 'eventsource') return;
    open.add(request);
    change();
  });
  page.on('requestfinished', end);
  page.on('requestfailed', end);
  return async () => {
    await page.waitForFunction(() => document.body.textContent.trim() !== '', undefined, { timeout: 30_000 });
    const start = Date.now();
    change();
    while (Date.now() - lastChange < QUIET_MS || open.size > 0) {
      if (Date.now() - start > PATIENCE_MS) break;
      await page.waitForTimeout(100);
    }
  };
}

/** The last one of those in view lies on top. */
const named = (page: Page, text: string) =>
  page.getByLabel(text).or(page.getByText(text)).filter({ visible: true }).last();

const steps: Record<string, (page: Page, value: string) => Promise<unknown>> = {
  tap: (page, text) => named(page, text).click(),
  async type(page, value) {
    const [label = '', ...text] = value.split('=');
    await page.getByLabel(label).or(page.getByPlaceholder(label)).filter({ visible: true }).last().fill(text.join('='));
  },
  scroll: (page, text) => named(page, text).scrollIntoViewIfNeeded(),
  wait: (page, milliseconds) => page.waitForTimeout(Number(milliseconds)),
};

/** The app scrolls inside of the page, so the phone grows until nothing is left to scroll. */
async function grow(page: Page) {
  for (let tries = 0; tries < 10; tries += 1) {
    const { width = 0, height = 0 } = page.viewportSize() ?? {};
    const missing = await page.evaluate(() => {
      const inView = document.elementsFromPoint(innerWidth / 2, innerHeight / 2);
      return Math.max(0, ...inView.map((it) => it.scrollHeight - it.clientHeight));
    });
    if (missing < 1 || height > 8000) return;
    await page.setViewportSize({ width, height: height + missing });
    await page.waitForTimeout(300);
  }
}

/** Logging in takes seconds, so the result is kept for the day; as on a phone, it outlives new builds. */
async function signedInAs(browser: Browser, person: string, isAnew = false): Promise<SignedIn> {
  const folder = join('.cache', 'signed-in');
  const file = join(folder, `${person}-${new Date().toDateString().replaceAll(' ', '-')}.json`);
  if (existsSync(file) && !isAnew) return JSON.parse(readFileSync(file, 'utf8'));
  const signedIn = await signIn(browser, person);
  mkdirSync(folder, { recursive: true });
  writeFileSync(`${file}.${process.pid}`, JSON.stringify(signedIn));
  renameSync(`${file}.${process.pid}`, file);
  return signedIn;
}

/** As if the person had just chosen the language: what the backend has stored doesn't replace it. */
const speaking = ({ person, stored }: SignedIn, language: string): SignedIn => ({
  person,
  stored: stored.map(({ name, value }) => {
    if (name.endsWith('.isUserProfileSynced')) return { name, value: 'false' };
    if (!name.endsWith('persist:USER_PROFILE')) return { name, value };
    return { name, value: JSON.stringify({ ...JSON.parse(value), language: JSON.stringify(language) }) };
  }),
});

async function main() {
  const { values, positionals, tokens } = parseArgs({ options, allowPositionals: true, tokens: true });
  const [route] = positionals;
  if (!route || !persons.includes(values.as)) {
    console.log(usage);
    process.exit(2);
  }
  const parameters = Object.entries(JSON.parse(values.with)).map(([name, value]) => [name, JSON.stringify(value)]);
  const path = `/dev/open/${route}?${new URLSearchParams(Object.fromEntries(parameters))}`;
  const scenario = values.scenario && JSON.parse(values.scenario);
  const folder = resolve(values.to);
  mkdirSync(folder, { recursive: true });

  const browser = await chromium.launch(chromiumOptions);
  const known = values.as === NOBODY ? undefined : await signedInAs(browser, values.as, values['log-in']);
  const signedIn = known && values.language ? speaking(known, values.language.toUpperCase()) : known;

  async function take({ width, height }: (typeof SIZES)[number]) {
    const { journey, open, close } = await openPhone(browser, { path, width, height, signedIn });
    const { page } = journey;
    const ready = watchRequests(page);
    const file = join(folder, `${[route, values.as, values.language, width].filter(Boolean).join('-')}.png`);
    let failure = '';
    try {
      if (scenario) await journey.scenario(scenario);
      await open();
      await ready();
      for (const token of tokens) {
        const step = token.kind === 'option' && steps[token.name];
        if (!step) continue;
        await step(page, token.value ?? '');
        await ready();
      }
      if (values.long) await grow(page);
    } catch (error) {
      failure = error instanceof Error ? error.message : String(error);
    }
    await page.screenshot({ path: file });
    const errors = await close();
    return { file, failure, errors: errors.map((error) => error.replaceAll(journey.address, '')) };
  }

  const pictures = await Promise.all(SIZES.map(take));
  await browser.close();
  for (const { file, failure } of pictures) {
    console.log(relative('.', file));
    if (failure) console.error(`  A step failed: ${failure}`);
  }
  for (const error of new Set(pictures.flatMap(({ errors }) => errors))) console.error(`Console: ${error}`);
  if (pictures.some(({ failure }) => failure)) process.exit(1);
}

void main();
