// npm test: everything that must pass. npm test -- PATH …: only the tests there. npm run check: all but the journeys.
import { bin, chromium, install, run, runBeside } from './project.mjs';

const paths = process.argv.slice(2).filter((it) => !it.startsWith('--'));
const quick = process.argv.includes('--quick');
const wants = (folder) => !quick && (paths.length === 0 || paths.some((path) => path.startsWith(folder)));
const withJourneys = wants('e2e') || wants('phones');

await install();
if (withJourneys) process.env.CHROMIUM = chromium();
run(bin('tsx'), ['scripts/assets.ts']);

if (paths.length > 0) process.exit(run(bin('vitest'), ['run', ...paths]) ? 0 : 1);

// Formatting, imports and types take only a few seconds, so they run in parallel with the tests.
const vitest = (name, ...args) => runBeside(name, bin('vitest'), ['run', ...args], { isLong: true });
const ends = await Promise.all([
  runBeside('format and lint', bin('biome'), ['check', '--error-on-warnings']),
  runBeside('import directions', process.execPath, ['scripts/check-imports.mjs']),
  runBeside('types', bin('tsc'), ['-p', '.']),
  vitest('unit tests', '--project', '!journeys*'),
]);
if (withJourneys) ends.push(await vitest('journeys', '--project', 'journeys*'));

const failures = ends.filter(Boolean);
// Repeats the failures at the end of the output, where they are easy to find.
for (const { name, text } of failures) {
  console.log(`\n== ${name}: FAILED\n${text.slice(Math.max(0, text.search(/Failed (Suites|Tests) \d/)))}`);
}
process.exit(failures.length > 0 ? 1 : 0);
