/*
 * Draws the home page's banners and card icons on request and serves small web pages for the
 * cards. For a picture, the route finds a banner or motif by the name in the path, builds an SVG
 * and hands it to answerPng; an unknown name ends in a not-found answer. The two pages built here
 * share one template, while the neighbourhood issue card is redirected to a page under /services.
 */
import { Hono } from 'hono';
import { drawIcon, drawPicture, type Motif } from '../content/draw-picture';
import { escaped } from '../html';
import { messageButton, page } from '../outside/layout';
import { answerPng } from '../png';
import { type Banner, type BannerText, findBanner } from './banners';

function drawBanner({ id, motif }: Banner, [, first, second, detail]: BannerText) {
  // Text is not wrapped, so a long line runs on over the picture. Escaping keeps a character such
  // as & from breaking the SVG.
  const line = (y: number, size: number, text: string) =>
    `<text x="56" y="${y}" font-size="${size}" font-weight="700" fill="#282828">${escaped(text)}</text>`;
  // Order matters, as later shapes cover earlier ones: picture, then pale panel, then text. The
  // picture spans x 330 to 1050, so its last 45 units fall outside the width of 1005. The panel's
  // curved edge runs from 610 at the top to 565 at half height and hides the picture's left part.
  return `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="1005" height="408">
    <svg x="330" width="720" height="408" viewBox="0 0 720 405">${drawPicture(motif, id)}</svg>
    <path d="M0 0h610C550 130 550 280 610 408H0z" fill="#E8F0FC"/>
    ${line(136, 54, first)}${line(206, 54, second)}${line(290, 34, detail)}
  </svg>`;
}

const civlaneIcons: Readonly<Record<string, Motif>> = {
  'neighbourhood-issue.png': 'house',
  'help-neighbour.png': 'heart',
  'book-public-facilities.png': 'ball',
};

/**
 * All three texts are escaped before they go into the body, so pass plain text, not markup.
 */
const civlanePage = (title: string, text: string, question: string) =>
  page('Civlane', {
    title: `${title} | Estavia online`,
    colour: '#0b7a75',
    body: `
    <h1>${escaped(title)}</h1>
    <p>${escaped(text)}</p>
    <label>${escaped(question)}<input autocomplete="off"></label>
    ${messageButton('Back to Kindora', 'dismissWebview')}`,
  });

/** Serves the pictures of the home page, and the web pages that its neighbourhood cards open. */
export const homePagesRouter = () =>
  new Hono()
    .get('/home-banners/:id/:file', (context) => {
      const banner = findBanner(context.req.param('id'));
      // Any file name other than MS.png selects English, so ZH.png gives the English picture.
      // MS.png for a banner without Malay texts, such as family-leaflet, gives undefined and thus
      // not found.
      const text = banner?.texts[context.req.param('file') === 'MS.png' ? 'MS' : 'EN'];
      return banner && text ? answerPng(context, drawBanner(banner, text)) : context.notFound();
    })
    .get('/digital-services/:icon{[\\w-]+\\.png}', (context) => {
      // The route only matches names ending in .png, so the pages below with the same prefix are
      // not taken for icons.
      const motif = civlaneIcons[context.req.param('icon')];
      return motif ? answerPng(context, drawIcon(motif)) : context.notFound();
    })
    .get('/digital-services/report-neighbourhood-issue', (context) =>
      context.redirect('/services/report-neighbourhood-issue'),
    )
    .get('/digital-services/help-neighbour', (context) =>
      context.html(
        civlanePage(
          'Help a neighbour',
          'Somebody near you may need a hand with the shopping, or a walk in the park.',
          'How would you like to help?',
        ),
      ),
    )
    .get('/services/book-facilities', (context) =>
      context.html(
        civlanePage('Book a public space', 'Courts, halls and barbecue pits, from one hour on.', 'What do you need?'),
      ),
    );
