/*
 * Turns the banners and a selection of articles and schemes into the JSON documents behind the
 * home page's carousels and campaign. Both kinds of item end up in the same shape: an id, an
 * action and a data object keyed by language. The origin is passed down so that image and page
 * addresses point back to the backend that was asked.
 */
import { QELLanguage } from '../../contracts/core';
import { articles, schemes } from '../content/articles';
import { pageOf } from '../content/content-item';
import { inLanguage, texts } from '../content/texts';
import { type Banner, familyBanners, seniorBanners } from './banners';

function toCarouselItem({ id, action, location, texts: written }: Banner, origin: string) {
  // Only languages with texts get a record: family-leaflet yields just EN, with the image
  // /home-banners/family-leaflet/EN.png.
  const inEachLanguage = Object.entries(written).map(([language, [title, ...lines]]) => {
    const record = {
      title,
      imageUrl: `${origin}/home-banners/${id}/${language}.png`,
      imageAltText: lines.join(' '),
      location: action === 'NAVIGATE_TO' ? location : origin + location,
    };
    return [language, record];
  });
  return { id, action, data: Object.fromEntries(inEachLanguage) };
}

/**
 * Picked by position: First Key, Warm Home, the article on a first flat, and Green Roof.
 * Reordering those lists changes the campaign.
 */
const campaignItems = [schemes[4], schemes[1], articles[5], schemes[9]];

function campaign(origin: string) {
  const items = campaignItems.flatMap((item) => {
    // An index past the end of its list gives undefined; the item is then left out.
    if (!item) return [];
    const inEachLanguage = QELLanguage.fn.values().map((language) => {
      const title = inLanguage(item.title, language);
      const imageUrl = `${origin}/content/api/getContentImage/${item.id}`;
      return [language, { title, message: title, imageUrl, location: pageOf(item.contentId, { origin, language }) }];
    });
    return [{ id: item.contentId, action: 'VIEW_WEB_VIEW', data: Object.fromEntries(inEachLanguage) }];
  });
  return {
    title: texts(
      'A home for every family',
      '让每个家庭安居',
      'Rumah untuk setiap keluarga',
      'ஒவ்வொரு குடும்பத்திற்கும் ஒரு வீடு',
    ),
    titleColor: '#7A2E00',
    backgroundGradient: { startX: 0, startY: 0, endX: 1, endY: 1, colors: ['#FFE7C2', '#FFF6E8'], location: [0, 1] },
    items,
  };
}

/** The configuration documents in which operators choose the banners and the campaign on the home page. */
export const remoteItemDocuments = (origin: string) => ({
  'citizen-homepage/carousel/families/prod.json': familyBanners.map((banner) => toCarouselItem(banner, origin)),
  'citizen-homepage/carousel/active-aging/prod.json': seniorBanners.map((banner) => toCarouselItem(banner, origin)),
  'citizen-homepage/special-campaign/prod.json': campaign(origin),
});
