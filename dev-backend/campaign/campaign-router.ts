/*
 * Serves a campaign's texts, eligibility, picture and web page, and a separate page with a form
 * for reporting an issue. The campaign routes look up the id in the same way, and those that show
 * words then choose the language. The summary contains the address of the picture route, so the
 * two must keep the same path. The backend's state is used only to find out who is signed in.
 */
import { LocalDateTime } from '@js-joda/core';
import { type Context, Hono } from 'hono';
import { GetEligibility } from '../../contracts/campaign/campaign-participants';
import { GetSummary } from '../../contracts/campaign/campaign-texts';
import { Language } from '../../contracts/core';
import { answer, forSignedIn, refuse, signedIn } from '../answers';
import { drawPicture } from '../content/draw-picture';
import { escaped } from '../html';
import { page } from '../outside/layout';
import { answerPng } from '../png';
import type { BackendState } from '../state';
import { type Campaign, campaigns } from './campaigns';

/**
 * The check for an own property matters because the id comes from the request: "constructor" would
 * otherwise find a property that every object inherits.
 */
const find = (id: string | undefined): Campaign | undefined =>
  id !== undefined && Object.hasOwn(campaigns, id) ? campaigns[id] : undefined;

/**
 * Matches the requested language against the known ones, so a missing or unknown code gives the
 * English texts.
 */
const textsOf = ({ texts }: Campaign, language: string | undefined) =>
  texts[Language.QELLanguage.fn.values().find((code) => code === language) ?? Language.QELLanguage.ENGLISH];

/**
 * Used by the summary and the picture. The web page has its own "not found" answer, and the
 * eligibility route answers false.
 */
const unknown = (context: Context) => refuse(context, 404, 'SYS_NOT_FOUND', 'No such campaign');

/** Serves the campaigns, and the web pages that they link to. */
export function campaignRouter(state: BackendState) {
  return new Hono()
    .get(GetSummary.route, (context) => {
      const { Domain, Transformers } = GetSummary;
      const query = Transformers.transformGetSummaryRequestQueriesApiDtoToDomain(context.req.query());
      const campaign = find(query.campaignId);
      if (!campaign) return unknown(context);
      const { title, description, button } = textsOf(campaign, query.language);
      // The picture's address takes its origin from the request, so it works on whatever host and
      // port the client used. The dates are relative to now: the campaign began a week ago and has
      // three weeks left whenever it is requested.
      const data = new Domain.GetSummaryResponseDataApiDomain({
        summaryTitle: title,
        summaryDescription: description,
        callToActionText: button,
        heroImageUrl: `${new URL(context.req.url).origin}/campaign-pictures/${query.campaignId}.png`,
        startDate: LocalDateTime.now().minusDays(7),
        endDate: LocalDateTime.now().plusDays(21),
      });
      const body = new Domain.GetSummaryResponseApiDomain({ data });
      return context.json(Transformers.transformGetSummaryResponseDataApiDomainToDto(body));
    })
    .get(
      GetEligibility.route,
      forSignedIn(state, (context, { person }) => {
        const query = GetEligibility.Transformers.transformGetEligibilityRequestQueriesApiDtoToDomain(
          context.req.query(),
        );
        // An unknown campaign counts as one that the person may not join, so it gives false rather
        // than an error.
        return answer(context, { eligible: find(query.campaignId)?.mayJoin(person) ?? false });
      }),
    )
    .get('/campaign-pictures/:file{[\\w-]+\\.png}', (context) => {
      // The route's pattern guarantees the ending, so cutting off four characters leaves the id:
      // "harbour-walks.png" becomes "harbour-walks".
      const id = context.req.param('file').slice(0, -'.png'.length);
      const campaign = find(id);
      return campaign ? answerPng(context, drawPicture(campaign.motif, id)) : unknown(context);
    })
    .get('/services/campaign', (context) => {
      // The language is called `lng` here, but `language` in the summary's query.
      const { campaignId, lng } = context.req.query();
      const campaign = find(campaignId);
      if (!campaign) return context.notFound();
      const { title, description, button } = textsOf(campaign, lng);
      // Signing in is optional for this page. Without it, the name is undefined and the greeting
      // is left out.
      const name = signedIn(state, context)?.person.name;
      // The name is escaped because it is data placed in HTML. The campaign's texts go into the
      // page as they are, since the descriptions contain their own markup.
      const greeting = name ? `<p class="note">Signed in as <b>${escaped(name)}</b></p>` : '';
      return context.html(
        page('City of Norvale', {
          title: `${title} | Estavia online`,
          colour: '#2f7d32',
          body: `<h1>${title}</h1>${greeting}${description}<button type="button">${button}</button>`,
        }),
      );
    })
    .get('/services/report-neighbourhood-issue', (context) =>
      context.html(
        page('Civlane', {
          title: 'Report an issue | Estavia online',
          body: `
          <h1>What needs fixing?</h1>
          <form id="report">
            <label>Describe the issue<input name="issue" required autocomplete="off"></label>
            <label>Where is it?<input name="place" required autocomplete="off"></label>
            <button>Submit your report</button>
          </form>
          <p id="sent" class="note" hidden>Thank you. We look into it within three days.</p>`,
          script: `
          report.addEventListener('submit', (event) => {
            event.preventDefault();
            report.hidden = true;
            sent.hidden = false;
          });`,
        }),
      ),
    );
}
