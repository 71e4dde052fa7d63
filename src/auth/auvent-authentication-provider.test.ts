import { expect, it } from 'vitest';
import { Token } from '@/shared/storage/token-storage';
import { answerRequests } from '@/testing/answer-requests';
import { auventAuthenticationProvider } from './auvent-authentication-provider';
import { auventSessionStorage } from './auvent-session-storage';

it.each([
  ['old', null],
  ['new', 'new'],
])(
  'deletes the stored identity session after a refused refresh, unless a login has replaced it: %s',
  async (idThen, left) => {
    await auventSessionStorage.save('old');
    answerRequests(async () => {
      await auventSessionStorage.save(idThen);
      return { status: 401 };
    });
    await expect(auventAuthenticationProvider.refreshSession(new Token('old'))).rejects.toThrow();
    expect(await auventSessionStorage.get()).toBe(left);
  },
);
