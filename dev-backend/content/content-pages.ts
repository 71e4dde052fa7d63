/*
 * Builds the HTML pages and the pictures behind the addresses in content records. Each route looks
 * up an id among the content items or the services, and hands the texts to one of three templates
 * or the motif to the drawing functions. Nothing is stored: pages and pictures are made anew for
 * each request.
 */
import { Hono } from 'hono';
import { Category } from '../../contracts/content/classification';
import { ContentType } from '../../contracts/content/content-enumerations';
import { escaped } from '../html';
import { link, messageButton, page } from '../outside/layout';
import { answerPng } from '../png';
import type { BackendState } from '../state';
import type { ContentItem } from './content-item';
import { select } from './content-library';
import { drawIcon, drawPicture, isMotif, motifOf } from './draw-picture';
import { serviceCatalogue } from './service-catalogue';
import { findService } from './service-records';

const article = (title: string, summary: string, picture: string) =>
  page('Estavia online', {
    title,
    body: `
    <img src="${picture}" alt="" style="width:100%;border-radius:12px">
    <h1>${escaped(title)}</h1>
    <p><b>${escaped(summary)}</b></p>
    <p>We asked people all over Estavia what has worked for them, and the offices what they can do for you.</p>
    <p class="note">More at every town hall, on weekdays from nine to five.</p>
    ${messageButton('Back to Kindora', 'dismissWebview')}`,
  });

const landingPage = (guides: readonly ContentItem[]) =>
  page('Estavia online', {
    title: 'Guides',
    body: `
    <h1>Guides</h1>
    <p>Step by step through the things that happen once or twice in a life.</p>
    ${guides.map(({ title, contentId }) => link(title.EN ?? '', `/content/pages/${contentId}`)).join('')}
    ${messageButton('Back to Kindora', 'dismissWebview')}`,
  });

/**
 * The form goes nowhere: its script stops the submission, hides the form and shows the thanks. The
 * script reaches both elements through the globals that browsers create from element ids, so
 * `application` and `sent` must match the ids in the body.
 */
const service = (title: string, subtitle = '') =>
  page('Estavia online', {
    title,
    colour: '#4b539f',
    body: `
    <h1>${escaped(title)}</h1>
    <p>${escaped(subtitle)}</p>
    <form id="application">
      <label>What is it about?<input name="subject" required autocomplete="off"></label>
      <button>Send</button>
    </form>
    <div id="sent" hidden><p class="note">Thank you. You will hear from us within three days.</p>
    ${messageButton('Back to Kindora', 'dismissWebview', false)}</div>`,
    script: `
    application.addEventListener('submit', (event) => {
      event.preventDefault();
      application.hidden = true;
      sent.hidden = false;
    });`,
  });

/** Serves the web pages and pictures that content records link to. */
export function contentPagesRouter({ content }: BackendState) {
  // Gives a picture for any id. The motif comes from a service group with that id, else from the
  // first category of the content item, else from the benefits category, so an unknown id gets a
  // picture as well and not a 404. The id is also the seed, which means that an item's `id` and
  // its `contentId` show different landscapes.
  const drawingOf = (id: string) => {
    const group = serviceCatalogue.find((it) => it.id === id);
    const [category] = content.find(id)?.categories ?? [];
    return drawPicture(group?.motif ?? motifOf[category ?? Category.BENEFITS], id);
  };

  return new Hono()
    .get('/guides', (context) => context.html(landingPage(select(content, { type: [ContentType.GUIDE] }))))
    .get('/content/pages/:id', (context) => {
      const id = context.req.param('id');
      // Content items win over services if both know the id.
      const [item, eService] = [content.find(id), findService(id)];
      if (item)
        return context.html(article(item.title.EN ?? '', item.summary, `/content/api/getContentImage/${item.id}`));
      return eService ? context.html(service(eService.title.EN ?? '', eService.subtitle)) : context.notFound();
    })
    .get('/content/api/getContentImage/:id', (context) => answerPng(context, drawingOf(context.req.param('id'))))
    .get('/content/icons/:file{\\w+\\.png}', (context) => {
      // The route pattern admits any word before ".png", so the name still has to be checked
      // against the motifs: "heart.png" gives the heart, "tree.png" a 404.
      const motif = context.req.param('file').replace('.png', '');
      return isMotif(motif) ? answerPng(context, drawIcon(motif)) : context.notFound();
    });
}
