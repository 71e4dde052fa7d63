/*
 * Mounts three showcase pages, each as a screen of a real stack navigator, and works them through
 * the DOM as a user would. `open` is the common entry; it returns the navigation ref, which only
 * the snackbar test needs, to leave the page and come back. The identity number test also prepares
 * the shared store before it opens its page.
 */
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, it } from 'vitest';
import { setIsBioAuthValid } from '@/auth/biometric-auth-slice';
import { injectReducer, store } from '@/base/store';
import { ProfileReducer } from '@/profile/profile-slice';
import type { ScreenProps } from '@/shared/widgets/screen-component';
import { TestFrame } from '@/testing';
import { DSButtonsPage } from './ds-buttons-page';
import { DSComponentsPage } from './ds-components-page';
import { DSFormPage } from './ds-form-page';

/**
 * The empty second screen gives a test somewhere to go. The stack keeps the first page mounted
 * beneath it, so going back returns to the same instance with its state. Without animations there
 * is no transition to wait for.
 */
function open(Page: ComponentType<ScreenProps>) {
  const Stack = createStackNavigator();
  const navigation = createNavigationContainerRef<ParamListBase>();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="page" component={Page} />
        <Stack.Screen name="other">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: TestFrame },
  );
  return navigation;
}

it('keeps the input on the forms page, and lists the ticked options in the order of the ticks', () => {
  open(DSFormPage);
  // Returns what the field holds after the page has handled the change, not what was typed: '05'
  // comes back as '5', and an emptied number field as '0'.
  const type = (name: string, value: string) => {
    const field = screen.getByRole<HTMLInputElement>('textbox', { name });
    fireEvent.change(field, { target: { value } });
    return field.value;
  };
  expect(type('String input', 'why not')).toBe('WHY NOT');
  expect(type('Number input with error message', '05')).toBe('5');
  expect(type('Number input with error message', '')).toBe('0');

  const tick = (option: string) => fireEvent.click(screen.getByText(`Option ${option}`));
  // Gives undefined when no such line is on the page, so the last check proves that the whole line
  // goes away with the last tick.
  const result = () => screen.queryByText(/^You selected/)?.textContent;
  tick('Beta');
  tick('Alpha');
  expect(result()).toBe('You selected Beta,Alpha');
  tick('Beta');
  expect(result()).toBe('You selected Alpha');
  tick('Alpha');
  expect(result()).toBeUndefined();
});

it('hides the snackbar when the user returns to the page', async () => {
  const navigation = open(DSComponentsPage);
  fireEvent.click(screen.getByText('Launch Snackbar'));
  // Without this check the final one would also pass if the snackbar had never opened.
  expect(screen.queryByText('This is a snackbar')).not.toBeNull();
  // The async `act` flushes the state updates and effects of the navigation before the next step.
  await act(async () => navigation.navigate('other'));
  await act(async () => navigation.goBack());
  expect(screen.queryByText('This is a snackbar')).toBeNull();
});

it('masks the identity number until the user reveals it', () => {
  // Both steps come before the page is mounted, so its first render already finds the profile
  // slice and a valid biometric state.
  injectReducer({ profile: ProfileReducer });
  store.dispatch(setIsBioAuthValid(true));
  open(DSButtonsPage);
  const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
  // The masked and the revealed pattern exclude each other, because an 'x' is not a digit.
  expect(screen.getByText(/^\s*Sxxxx/)).toBeTruthy();
  press('Show');
  expect(screen.getByText(/^\s*S\d{7}[A-Z]$/)).toBeTruthy();
  press('Hide');
  expect(screen.getByText(/^\s*Sxxxx/)).toBeTruthy();
});
