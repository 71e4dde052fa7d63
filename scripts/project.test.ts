import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { expect, it } from 'vitest';

const code = `import('./scripts/project.mjs').then(({ oneAtATime }) =>
  oneAtATime('testing', () => {
    console.log('Working');
    return new Promise((resolve) => setTimeout(resolve, 60_000));
  }),
)`;
const startWorker = () => spawn(process.execPath, ['-e', code], { stdio: ['ignore', 'pipe', 'inherit'] });

const nextOutput = async ({ stdout }: ReturnType<typeof startWorker>) => String(await once(stdout, 'data')).trim();

it('lets a process wait for another one, and takes over the lock of one that was killed', async () => {
  const first = startWorker();
  expect(await nextOutput(first)).toBe('Working');
  const second = startWorker();
  expect(await nextOutput(second)).toBe('Another process is testing. Waiting for it …');
  first.kill('SIGKILL');
  expect(await nextOutput(second)).toBe('Working');
  second.kill('SIGKILL');
});
