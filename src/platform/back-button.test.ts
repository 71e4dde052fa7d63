import { fireEvent } from '@testing-library/react';
import { expect, it } from 'vitest';
import { alert } from './alerts';
import { addBackHandler } from './back-button';
import { authenticate } from './device-authentication';

it('calls the latest handler first, and stops at the one that handles the press', () => {
  const asked: string[] = [];
  const handler = (name: string, takes: boolean) => () => {
    asked.push(name);
    return takes;
  };
  const shared = handler('shared', false);
  const removals = [
    addBackHandler(handler('root', true)),
    addBackHandler(handler('screen', true)),
    addBackHandler(shared),
    addBackHandler(shared),
  ];
  const press = () => {
    asked.length = 0;
    fireEvent.keyUp(document.body, { key: 'Escape' });
    return [...asked];
  };
  expect(press()).toEqual(['shared', 'shared', 'screen']);
  removals[3]?.();
  removals[3]?.();
  expect(press()).toEqual(['shared', 'screen']);
  removals[1]?.();
  expect(press()).toEqual(['shared', 'root']);
});

it("treats the browser's back button like the back key, which an open dialog handles first", async () => {
  let presses = 0;
  const remove = addBackHandler(() => {
    presses += 1;
    return true;
  });
  const goBack = () =>
    new Promise<void>((resolve) => {
      window.addEventListener('popstate', () => setTimeout(resolve), { once: true });
      window.history.back();
    });
  fireEvent.pointerDown(document.body);
  await goBack();
  expect(presses).toBe(1);
  alert('Fixed');
  await goBack();
  expect(presses).toBe(1);
  const prompt = authenticate({ promptMessage: 'Please confirm' });
  await goBack();
  expect(await prompt).toEqual({ success: false, error: 'user_cancel' });
  remove();
});
