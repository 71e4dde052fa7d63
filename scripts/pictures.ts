// Takes pictures of one route of the app: npm run pictures -- ROUTE [options]. Without a route, it lists the options.
import { mkdirSync } from 'node:fs';
import { join, relative } from 'node:path';
import { parseArgs } from 'node:util';
import { type Browser, chromium } from 'playwright-core';
import { people } from '../dev-backend/data/people';
import { chromiumOptions } from '../e2e/phone';
import { inBrowser } from './pictures/in-browser';
import { onPhone } from './pictures/on-phone';

export interface Size {
  width: number;
  height: number;
}

const SIZES: Size[] = [
  { width: 390, height: 844 },
  { width: 320, height: 568 },
];

const NOBODY = 'nobody';
const persons = [...people().map((person) => person.key), NOBODY];
const [anybody = NOBODY] = persons;
const places: Record<string, Place | undefined> = {
  browser: inBrowser,
  android: onPhone('android'),
  ios: onPhone('ios'),
};

const usage = `npm run pictures -- ROUTE [options]

  --on PLACE          browser (if not given); android or ios: as such a phone lays it out, and what is covered or cut
  --as PERSON         ${persons.join(', ')} (${anybody}, if not given)
  --log-in            log in anew; in the browser a login is kept for a day
  --language CODE     EN, ZH, MS or TA
  --with JSON         the route's parameters
  --scenario JSON     what the local backend is to do, as for POST /dev/scenario
  --tap TEXT          steps before the picture, in the order given: press what shows this text or has it as label,
  --type LABEL=TEXT   fill in a field,
  --scroll TEXT       scroll to a text,
  --wait MS           wait,
  --code TEXT         hold a code before the phone's camera,
  --owner             prove to be the phone's owner
  --long              the whole length of the page
  --to FOLDER         (.cache/pictures)

npm run pictures -- appointmentListingPage --as senior
npm run pictures -- dsButtonsPage --with '{"id": 7}' --scenario '{"rules": [{"route": "/recordia", "status": 500}]}'`;

const options = {
  on: { type: 'string', default: 'browser' },
  as: { type: 'string', default: anybody },
  'log-in': { type: 'boolean', default: false },
  language: { type: 'string' },
  with: { type: 'string', default: '{}' },
  scenario: { type: 'string' },
  tap: { type: 'string', multiple: true },
  type: { type: 'string', multiple: true },
  scroll: { type: 'string', multiple: true },
  wait: { type: 'string', multiple: true },
  code: { type: 'string', multiple: true },
  owner: { type: 'boolean', multiple: true },
  long: { type: 'boolean', default: false },
  to: { type: 'string', default: join('.cache', 'pictures') },
} as const;

interface Wish {
  /** The route's name, with its parameters as a query string. */
  route: string;
  /** Undefined: nobody is signed in. */
  person?: string;
  isLoginNew: boolean;
  language?: string;
  scenario?: Record<string, unknown>;
}

/** The running app, on a screen of its own. */
export interface Shown {
  /** Waits until nothing changes by itself any more. */
  settle(): Promise<void>;
  /** The steps that can be taken here, by the names of their options. */
  steps: Record<string, ((value: string) => unknown) | undefined>;
  save(file: string, isLong: boolean): Promise<void>;
  /** Returns the errors and layout problems that were found. */
  close(): Promise<string[]>;
}

/** Prepares a browser or phone. Returns a function that opens the app there, on a screen of the given size. */
export type Place = (browser: Browser, wish: Wish) => Promise<(size: Size) => Promise<Shown>>;

async function main() {
  const { values, positionals, tokens } = parseArgs({ options, allowPositionals: true, tokens: true });
  const [route] = positionals;
  const place = places[values.on];
  if (!route || !place || !persons.includes(values.as)) {
    console.log(usage);
    process.exit(2);
  }
  const parameters = Object.entries(JSON.parse(values.with)).map(([name, value]) => [name, JSON.stringify(value)]);
  const browser = await chromium.launch(chromiumOptions);
  const open = await place(browser, {
    route: `${route}?${new URLSearchParams(Object.fromEntries(parameters))}`,
    person: values.as === NOBODY ? undefined : values.as,
    isLoginNew: values['log-in'],
    language: values.language?.toUpperCase(),
    scenario: values.scenario && JSON.parse(values.scenario),
  });
  mkdirSync(values.to, { recursive: true });

  async function take(size: Size) {
    const shown = await open(size);
    const { on, as, language } = values;
    const name = [route, as, language, on !== 'browser' && on, size.width].filter(Boolean).join('-');
    const file = join(values.to, `${name}.png`);
    let failure = '';
    try {
      await shown.settle();
      for (const token of tokens) {
        const step = token.kind === 'option' && shown.steps[token.name];
        if (!step) continue;
        await step(token.value ?? '');
        await shown.settle();
      }
    } catch (error) {
      failure = error instanceof Error ? error.message : String(error);
    }
    await shown.save(file, values.long);
    return { file, failure, faults: await shown.close() };
  }

  const pictures = await Promise.all(SIZES.map(take));
  await browser.close();
  for (const { file, failure, faults } of pictures) {
    console.log(relative('.', file));
    if (failure) console.error(`  A step failed: ${failure}`);
    for (const fault of faults) console.error(`  ${fault}`);
  }
  process.exit(pictures.some(({ failure }) => failure) ? 1 : 0);
}

void main();
