import { screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { Logger } from '@/base/logger';
import { globalJsErrorHandler } from './global-js-error-handler';

it('offers a single restart after several errors', () => {
  vi.spyOn(Logger, 'error').mockImplementation(() => {});
  for (const message of ['first', 'second']) globalJsErrorHandler(new Error(message), true);
  expect(screen.getAllByRole('button', { name: 'Restart' })).toHaveLength(1);
});
