/*
 * Combines everything about benefits in one router: the overview and the statement are answered
 * here, while payments, transfers, web pages and pictures come from routers of their own. The
 * overview, the payments and the transfers get their wallets from the same function, so a payment
 * or transfer shows in the next overview.
 */
import { Hono } from 'hono';
import { GetBenefits } from '../../contracts/benefits/benefits-overview';
import { GetStatementOfBenefits } from '../../contracts/benefits/statement/statement-of-benefits';
import { QELLanguage } from '../../contracts/core';
import { answer, forSignedIn, refuse } from '../answers';
import type { BackendState } from '../state';
import { bannerPicturesRouter } from './banner-pictures';
import { benefitPagesRouter } from './benefit-pages';
import { creditTransfersRouter } from './credit-transfers';
import { overviewOf } from './overview';
import { paymentsRouter } from './payments';
import { statementOf } from './statement';
import { createWallets, type Wallet } from './wallets';

/** Returns the wallets of the person with this key. */
export type Wallets = (person: string) => Wallet[];

/** Creates each person's wallets on first use: their histories are long, and most journeys need none. */
function keepWallets(): Wallets {
  // Wallets change as people pay, so a second call for the same person must return the same array,
  // not a fresh one.
  const known = new Map<string, Wallet[]>();
  return (person) => {
    const wallets = known.get(person) ?? createWallets(person);
    known.set(person, wallets);
    return wallets;
  };
}

export function benefitsRouter(state: BackendState) {
  const wallets = keepWallets();
  // The contract's route carries a query, but Hono matches paths only, so the part from "?" on is
  // cut off.
  const [statementPath = ''] = GetStatementOfBenefits.route('').split('?');

  return new Hono()
    .get(
      `${GetBenefits.route}/:language`,
      forSignedIn(state, (context, { person }) => {
        // An unknown language falls back to English.
        const language = QELLanguage.fn.toEnumValue(context.req.param('language')) ?? QELLanguage.ENGLISH;
        // "GRANIVO,VKRZ" gives two schemes. Empty text would split into one empty name, which the
        // filter removes, and the empty list then stands for all schemes.
        const schemes = (context.req.query('schemes') ?? '').split(',').filter(Boolean);
        const data = overviewOf(person.key, wallets(person.key), schemes, language);
        return answer(context, GetBenefits.Transformers.transformGetBenefitsResponseDataApiDomainToDto(data));
      }),
    )
    .get(
      statementPath,
      forSignedIn(state, (context, { person }) => {
        const data = statementOf(person.key, Number(context.req.query('year')));
        return data ? answer(context, data) : refuse(context, 404, 'SYS_NOT_FOUND', 'No statement of that year');
      }),
    )
    .route('/', paymentsRouter(state, wallets))
    .route('/', creditTransfersRouter(state, wallets))
    .route('/', benefitPagesRouter(state))
    .route('/', bannerPicturesRouter());
}
