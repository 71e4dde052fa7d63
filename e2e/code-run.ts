import type { Page } from 'playwright-core';

type Script = Awaited<ReturnType<Page['coverage']['stopJSCoverage']>>[number];

/** A function of the built app. `size` is the number of its characters that have run, without nested functions. */
export type RunFunction = { script: string; offset: number; size: number };

function functionsRun({ url, source = '', functions }: Script): RunFunction[] {
  const owners = new Uint32Array(source.length);
  const hasRun = new Uint8Array(source.length);
  // Outer functions come before nested ones, so the later entries overwrite the earlier ones. The same goes for the
  // ranges within a function.
  for (const [index, { ranges }] of functions.entries()) {
    owners.fill(index, ranges[0]?.startOffset, ranges[0]?.endOffset);
    for (const { startOffset, endOffset, count } of ranges) hasRun.fill(count > 0 ? 1 : 0, startOffset, endOffset);
  }
  const found = functions.map(({ ranges }) => ({ script: url, offset: ranges[0]?.startOffset ?? 0, size: 0 }));
  for (const [at, owner] of owners.entries()) {
    const entry = found[owner];
    if (entry) entry.size += hasRun[at] ?? 0;
  }
  return found;
}

/** Must be called before the app is opened. */
export const watchCode = (page: Page) => page.coverage.startJSCoverage();

/** The code of the app that has run since `watchCode`. Unlike a duration, it is the same on every machine. */
export async function codeRun(page: Page): Promise<RunFunction[]> {
  const scripts = await page.coverage.stopJSCoverage();
  return scripts.filter(({ url }) => url.includes('/_expo/')).flatMap(functionsRun);
}

export const kilobytes = (code: readonly RunFunction[]) =>
  Math.round(code.reduce((sum, { size }) => sum + size, 0) / 1000);
