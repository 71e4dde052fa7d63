import { expect, it } from 'vitest';
import { rootNavigation } from '@/base/navigation-ref';
import type { RouteScreenProps } from '@/base/route-params';
import { openRoutes, renderScreen, settled } from '@/testing';
import { returnToWallet } from './return-to-wallet';

const ID = 'granivo';
let navigation: RouteScreenProps<'pursavoPaymentAmountPage'>['navigation'];
const screens = {
  pursavoPaymentAmountPage: {
    component: (props: RouteScreenProps<'pursavoPaymentAmountPage'>) => {
      navigation = props.navigation;
      return null;
    },
  },
};

const wallet = 'pursavoGranivoBenefits';
const payment = { benefitId: ID, onCancelPage: wallet } as const;

it.each([
  ['goes back to the wallet below', true],
  ['replaces the pages of a payment that began with a link by the wallet', false],
])('%s', async (_, hasWallet) => {
  await renderScreen(screens, 'pursavoPaymentAmountPage', payment);
  const below = openRoutes().filter((name) => !name.startsWith('pursavo'));
  if (hasWallet) {
    navigation.replace(wallet, { benefitId: ID });
    await settled();
    rootNavigation().push('pursavoPaymentAmountPage', payment);
    await settled();
  }
  navigation.push('pursavoPaymentConfirmationPage', payment);
  await settled();
  returnToWallet(navigation, wallet, ID);
  await settled();
  expect(openRoutes()).toEqual([...below, wallet]);
});
