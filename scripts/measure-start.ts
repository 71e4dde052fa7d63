// How long the built app takes from its address to the first screen that takes a press, and what it asks for twice:
// tsx scripts/measure-start.ts. Fails above two seconds, or when a request is made twice.
import { type Browser, chromium, type Page } from 'playwright-core';
import { chromiumOptions, openPhone, type SignedIn } from '../e2e/phone';
import { signIn } from '../e2e/signed-in';

const RUNS = 5;
const LIMIT_MS = 2000;
/** What comes late is part of the start, too. */
const AFTERWARDS_MS = 1500;

const screens = { onboarding: '[role=button]', tabs: '[role=tab]' };

/** Looks from inside the page: a look from outside takes too long. */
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

async function start(browser: Browser, selector: string, signedIn?: SignedIn) {
  const { journey, open, close } = await openPhone(browser, { signedIn });
  const { page } = journey;
  const requests: string[] = [];
  page.on('request', (request) => requests.push(`${request.method()} ${request.url().replace(journey.address, '')}`));
  await watch(page, selector);
  await open();
  await page.waitForFunction(() => performance.getEntriesByName('usable').length > 0);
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

async function main() {
  const browser = await chromium.launch(chromiumOptions);
  const parent = await signIn(browser, 'parent');
  let isGood = true;
  for (const [screen, selector] of Object.entries(screens)) {
    const runs: Awaited<ReturnType<typeof start>>[] = [];
    for (let run = 0; run < RUNS; run += 1) {
      runs.push(await start(browser, selector, screen === 'tabs' ? parent : undefined));
    }
    const middle = (name: 'loaded' | 'drawn' | 'usable') => median(runs.map(({ times }) => times[name]));
    const usable = middle('usable');
    const twice = [...new Set(runs.flatMap((run) => run.twice))];
    console.log(`${screen}: app loaded ${middle('loaded')} ms, drawn ${middle('drawn')} ms, usable ${usable} ms`);
    for (const request of twice) console.log(`  made twice: ${request}`);
    if (usable > LIMIT_MS || twice.length > 0) isGood = false;
  }
  await browser.close();
  process.exit(isGood ? 0 : 1);
}

void main();
