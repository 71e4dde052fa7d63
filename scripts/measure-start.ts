// Measures how long the built app takes to start: npx tsx scripts/measure-start.ts
// Fails when a request is made twice, or when slow requests delay the start too much.
// With --files, lists the files that run before the first screen. This needs a build with source maps:
//   node scripts/bundle.mjs web --out dist/mapped --source-maps
//   KINDORA_APP=dist/mapped npx tsx scripts/measure-start.ts --files
import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { join } from 'node:path';
import { type Browser, chromium, type Page } from 'playwright-core';
import { codeRun, kilobytes, type RunFunction, watchCode } from '../e2e/code-run';
import { appFolder, chromiumOptions, openPhone, type SignedIn } from '../e2e/phone';
import { signIn } from '../e2e/signed-in';

const RUNS = 5;
const SLOW_CALL_MS = 100;
/** How much longer a start may take when each request takes `SLOW_CALL_MS`. */
const SLOW_LIMIT_MS = 300;
/** How long requests are counted after the first screen is usable. They are part of the start, too. */
const AFTERWARDS_MS = 1500;

const screens = { onboarding: '[role=button]', tabs: '[role=tab]' };

/** Marks when the element is drawn, and when nothing covers it any more. Polling from outside the page is too slow. */
const watch = (page: Page, selector: string) =>
  page.addInitScript((wanted) => {
    const timer = setInterval(() => {
      const found = [...document.querySelectorAll(wanted)].at(-1);
      if (!found) return;
      if (!performance.getEntriesByName('drawn').length) performance.mark('drawn');
      const { left, top, width, height } = found.getBoundingClientRect();
      if (!found.contains(document.elementFromPoint(left + width / 2, top + height / 2))) return;
      performance.mark('usable');
      clearInterval(timer);
    }, 10);
  }, selector);

const untilUsable = (page: Page) =>
  page.waitForFunction(() => performance.getEntriesByName('usable').length > 0, undefined, { timeout: 60_000 });

async function start(browser: Browser, selector: string, signedIn?: SignedIn, delay = 0) {
  const { journey, open, close } = await openPhone(browser, { signedIn });
  const { page } = journey;
  const requests: string[] = [];
  page.on('request', (request) => requests.push(`${request.method()} ${request.url().replace(journey.address, '')}`));
  if (delay) await journey.scenario({ rules: [{ route: '*', delay }] });
  await watch(page, selector);
  await open();
  await untilUsable(page);
  await page.waitForTimeout(AFTERWARDS_MS);
  const times = await page.evaluate(() => {
    const [visit] = performance.getEntriesByType('navigation');
    const [drawn] = performance.getEntriesByName('drawn');
    const [usable] = performance.getEntriesByName('usable');
    const loaded = visit instanceof PerformanceNavigationTiming ? visit.domContentLoadedEventStart : 0;
    return { loaded, drawn: drawn?.startTime ?? 0, usable: usable?.startTime ?? 0 };
  });
  await close();
  return { times, twice: requests.filter((request, index) => requests.indexOf(request) !== index) };
}

const median = (numbers: number[]) => Math.round([...numbers].sort((a, b) => a - b)[numbers.length >> 1] ?? 0);

async function measure(browser: Browser, parent: SignedIn): Promise<boolean> {
  let isGood = true;
  for (const [screen, selector] of Object.entries(screens)) {
    const signedIn = screen === 'tabs' ? parent : undefined;
    const fast: Awaited<ReturnType<typeof start>>[] = [];
    const slow: typeof fast = [];
    // Fast and slow runs take turns, so that other load on the machine affects both alike.
    for (let run = 0; run < RUNS; run += 1) {
      fast.push(await start(browser, selector, signedIn));
      slow.push(await start(browser, selector, signedIn, SLOW_CALL_MS));
    }
    const middle = (name: 'loaded' | 'drawn' | 'usable', runs = fast) => median(runs.map(({ times }) => times[name]));
    const cost = middle('usable', slow) - middle('usable');
    console.log(
      `${screen}: app loaded ${middle('loaded')} ms, drawn ${middle('drawn')} ms, usable ${middle('usable')} ms;`,
      `with calls of ${SLOW_CALL_MS} ms ${cost} ms later`,
    );
    const twice = [...new Set(fast.flatMap((run) => run.twice))];
    for (const request of twice) console.log(`  made twice: ${request}`);
    if (cost > SLOW_LIMIT_MS || twice.length > 0) isGood = false;
  }
  return isGood;
}

/** Creates a function that finds the source file of a function in the bundle. */
function createFinder() {
  const maps = new Map<string, { map: SourceMap; lines: number[] }>();
  return ({ script, offset }: RunFunction): string => {
    const path = join(appFolder, new URL(script).pathname);
    let known = maps.get(path);
    if (!known) {
      const starts = [0, ...[...readFileSync(path, 'utf8').matchAll(/\n/g)].map(({ index }) => index + 1)];
      known = { map: new SourceMap(JSON.parse(readFileSync(`${path}.map`, 'utf8'))), lines: starts };
      maps.set(path, known);
    }
    const line = known.lines.findLastIndex((at) => at <= offset);
    // Each module begins with the bundler's own code, which has no source file: look for one further on.
    for (let ahead = 12; ahead < 2000; ahead += 50) {
      const entry = known.map.findEntry(line, offset - (known.lines[line] ?? 0) + ahead);
      const source = 'originalSource' in entry ? entry.originalSource : undefined;
      if (source) return source.replace(/^.*?(?=node_modules|src|contracts)/, '');
    }
    return '(bundler)';
  };
}

async function listFiles(browser: Browser, parent: SignedIn) {
  const fileOf = createFinder();
  for (const [screen, selector] of Object.entries(screens)) {
    const { journey, open, close } = await openPhone(browser, { signedIn: screen === 'tabs' ? parent : undefined });
    await watch(journey.page, selector);
    await watchCode(journey.page);
    await open();
    await untilUsable(journey.page);
    const code = await codeRun(journey.page);
    await close();
    const files = new Map<string, number>();
    for (const entry of code) {
      if (entry.size > 0) files.set(fileOf(entry), (files.get(fileOf(entry)) ?? 0) + entry.size);
    }
    console.log(`\n${screen}: ${kilobytes(code)} kB run before it`);
    for (const [file, size] of [...files].sort(([, a], [, b]) => b - a).slice(0, 60)) {
      console.log(`${(size / 1000).toFixed(1).padStart(7)} ${file}`);
    }
  }
}

async function main() {
  const browser = await chromium.launch(chromiumOptions);
  const parent = await signIn(browser, 'parent');
  let isGood = true;
  if (process.argv.includes('--files')) await listFiles(browser, parent);
  else isGood = await measure(browser, parent);
  await browser.close();
  process.exit(isGood ? 0 : 1);
}

void main();
