/*
 * Serves small web pages as HTML: a yearly statement of benefits, the merchants' payment codes,
 * the acceptance of a credit transfer, and a generic page for any other name. Each handler reads
 * its input from the address, and a page function puts the body together and wraps it in the
 * shared layout. The pages lead back into the backend, since the codes page loads its pictures
 * from a route here and the transfer page posts to the accept route.
 */
import { Hono } from 'hono';
import { AcceptPursavoCreditTransfer } from '../../contracts/benefits/credit-transfers';
import { signedIn } from '../answers';
import { escaped } from '../html';
import { messageButton, page } from '../outside/layout';
import { answerPng } from '../png';
import type { BackendState } from '../state';
import { drawQrCode } from './draw-qr-code';
import { paymentCodes } from './merchants';
import { statementOf } from './statement';
import { now } from './wallets';

const BODY = 'Ministry of Families';
/**
 * Groups thousands but does not pad cents: 1234.5 becomes "$ 1,234.5".
 */
const dollars = (amount: number) => `$ ${amount.toLocaleString('en')}`;

function statementPage(person: string | undefined, year: number): string {
  // Without a signed-in person or a statement of that year, the page still appears, with a total
  // of 0 and no lines.
  const { benefitsTotalAmount = 0, categories = [] } = (person && statementOf(person, year)) || {};
  // Each category becomes a heading followed by the benefits of all its groups; the division into
  // groups is not shown.
  const lines = categories.flatMap(({ categoryTitle, groups }) => [
    `<h2>${escaped(categoryTitle)}</h2>`,
    ...groups.flatMap(({ benefits }) =>
      benefits.map(({ benefitTitle, benefitAmount }) => `<p>${escaped(benefitTitle)}: ${dollars(benefitAmount)}</p>`),
    ),
  ]);
  const title = `Your benefits in ${year}`;
  // A link of only a query keeps the current path, so the page for 2020 leads to 2019 and 2021.
  const years = [year - 1, year + 1].map((other) => `<a href="?year=${other}">${other}</a>`).join(' · ');
  return page(BODY, {
    title,
    body: `<h1>${title}: ${dollars(benefitsTotalAmount)}</h1>${lines.join('')}<p>${years}</p>`,
  });
}

/**
 * The codes go into text and address as they are, so `paymentCodes` may hold only texts that need
 * no escaping.
 */
const codesPage = () =>
  page('Pursavo', {
    title: 'Codes to pay by',
    body: `
    <h1>Codes to pay by</h1>
    <p>Scan one with the app's camera, or save its picture and choose it there.</p>
    ${paymentCodes.map((code) => `<h2>${code}</h2><img src="/benefit-pages/codes/${code}.png" alt="${code}">`).join('')}`,
  });

/**
 * The script uses `accept` and `outcome` as variables, which browsers create from element ids, so
 * an id and its uses must be renamed together. After a refusal, the page shows the answer's
 * `errorMessage`.
 */
const transferPage = (id: string) =>
  page('Pursavo', {
    title: 'Credits for you',
    body: `
    <h1>Credits for you</h1>
    <p>Somebody wants to give you QJ55 credits. Log in to Kindora in this browser, and accept them.</p>
    <button id="accept">Accept</button><output id="outcome"></output>`,
    script: `
    accept.addEventListener('click', async () => {
      const answer = await fetch(${JSON.stringify(`/${AcceptPursavoCreditTransfer.route(id)}`)}, { method: 'POST' });
      outcome.textContent = answer.ok ? 'They are yours.' : (await answer.json()).errorMessage;
    });`,
  });

/**
 * Serves the web pages that benefits link to. Every path below "/benefit-pages" has a page, and "/benefit-pages/codes"
 * shows the merchants' QR codes.
 */
export const benefitPagesRouter = (state: BackendState) =>
  new Hono()
    .get('/benefits-web', (context) => {
      // A missing, zero or unreadable year becomes the current one.
      const year = Number(context.req.query('year')) || now().year();
      return context.html(statementPage(signedIn(state, context)?.person.key, year));
    })
    .get('/benefit-pages/codes', (context) => context.html(codesPage()))
    .get('/benefit-pages/codes/:file{.+\\.png}', (context) => {
      // Only listed codes are drawn, so any other name gives a 404.
      const code = paymentCodes.find((it) => `${it}.png` === context.req.param('file'));
      return code ? answerPng(context, drawQrCode(code)) : context.notFound();
    })
    .get('/benefit-pages/credit-transfer', (context) => context.html(transferPage(context.req.query('id') ?? '')))
    .get('/benefit-pages/:name', (context) => {
      // Turns "town-hall-help" into "Town hall help". This route matches any single name, so
      // "codes" and "credit-transfer" must stay registered before it.
      const title = context.req
        .param('name')
        .replaceAll('-', ' ')
        .replace(/^./, (letter) => letter.toUpperCase());
      const body = `<h1>${escaped(title)}</h1><p>All about it at every town hall, on weekdays from nine to five.</p>`;
      return context.html(page(BODY, { title, body: body + messageButton('Back to Kindora', 'dismissWebview') }));
    });
