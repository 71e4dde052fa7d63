import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, it } from 'vitest';
import type { ScreenProps } from '@/shared/widgets/screen-component';
import { DSComponentsPage } from './ds-components-page';
import { DSFormPage } from './ds-form-page';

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
  );
  return navigation;
}

it('keeps what is typed and ticked on the forms page, and lists the ticks in their order', () => {
  open(DSFormPage);
  const type = (name: string, value: string) => {
    const field = screen.getByRole<HTMLInputElement>('textbox', { name });
    fireEvent.change(field, { target: { value } });
    return field.value;
  };
  expect(type('String input', 'why not')).toBe('WHY NOT');
  expect(type('Number input with error message', '05')).toBe('5');
  expect(type('Number input with error message', '')).toBe('0');

  const tick = (option: string) => fireEvent.click(screen.getByText(`Option ${option}`));
  const result = () => screen.queryByText(/^You selected/)?.textContent;
  tick('Beta');
  tick('Alpha');
  expect(result()).toBe('You selected Beta,Alpha');
  tick('Beta');
  expect(result()).toBe('You selected Alpha');
  tick('Alpha');
  expect(result()).toBeUndefined();
});

it('has dropped the snackbar when the user comes back to the page', async () => {
  const navigation = open(DSComponentsPage);
  fireEvent.click(screen.getByText('Launch Snackbar'));
  expect(screen.queryByText('This is a snackbar')).not.toBeNull();
  await act(async () => navigation.navigate('other'));
  await act(async () => navigation.goBack());
  expect(screen.queryByText('This is a snackbar')).toBeNull();
});
