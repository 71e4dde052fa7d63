import { BenefitsApiDomain } from '@contracts/benefits/benefits-overview';
import { QELLanguage } from '@contracts/core';
import { act } from '@testing-library/react';
import { expect, it } from 'vitest';
import { rootNavigation } from '@/base/navigation-ref';
import { injectReducer, store } from '@/base/store';
import { benefitsActions, zkPaymentActions } from '@/benefits/benefits-actions';
import { benefitsSelectors } from '@/benefits/benefits-selectors';
import { BenefitsReducer } from '@/benefits/benefits-slice';
import { walletPaymentScreens } from '@/benefits/wallet/payment/wallet-payment-screens';
import { answerRequests, renderScreen, signInAs } from '@/testing';
import { loadBenefits } from './home-loading';

injectReducer({ benefits: BenefitsReducer });

it('keeps a wallet during a payment, even if its background load fails', async () => {
  await signInAs('parent');
  answerRequests(() => ({ status: 500 }));
  store.dispatch(benefitsActions.updateBenefitsAndHistory(new BenefitsApiDomain({ mvf: { balance: 20 } } as object)));
  store.dispatch(zkPaymentActions.setRecipient({ nets: { merchantName: 'Kopi' } }, 'nets', 'mvf', 'kopi', 'c-1'));
  await renderScreen(walletPaymentScreens, 'pursavoPaymentAmountPage', { benefitId: 'mvf' });
  const balanceAfterFailure = async () => {
    await store.dispatch(loadBenefits(QELLanguage.ENGLISH));
    const { mvf, isLoaded, error } = benefitsSelectors.getBenefitsViewModel(store.getState());
    expect([isLoaded, error]).toEqual([true, true]);
    return mvf?.balance;
  };
  act(() => rootNavigation().navigate('genericErrorPage'));
  expect(await balanceAfterFailure()).toBe(20);
  act(() => rootNavigation().navigate('citizenHomepage'));
  expect(await balanceAfterFailure()).toBeUndefined();
});
