/*
 * Builds the configuration of the services landing page, one document for each of two audiences.
 * The rows below name a target and the texts of a card, and `cards` completes them with an icon
 * and a navigation action from the service catalogue. Texts are in English only, and the origin
 * passed in ends up in the reader that the icon and action helpers receive.
 */
import type { DirectoryCard, DirectoryDocument } from '@/digital-service/directory-document';
import type { Reader } from './content-item';
import { serviceCatalogue } from './service-catalogue';
import { actionOf, findService, iconOf } from './service-records';

/**
 * The target is the id of a category or of a service. Rows without a pill label, such as those of
 * daily life, leave that field undefined.
 */
type Row = readonly [target: string, title: string, subTitle: string, pillLabel?: string];

/** Each card opens a category of the services directory, or a single service. */
const cards = (rows: readonly Row[], reader: Reader): DirectoryCard[] =>
  rows.flatMap(([target, title, subTitle, pillLabel]) => {
    const group = serviceCatalogue.find(({ id }) => id === target);
    const service = findService(target);
    const icon = group ?? service?.group;
    // A target that is neither a category nor a service drops its card without an error, so a
    // mistyped id shows up only as a missing card.
    if (!icon) return [];
    const payload = { serviceCategoryId: group?.id, serviceCategoryName: group?.name.EN };
    // A service target opens the service and borrows the icon of its group. In the other case the
    // group is certain to exist, because the icon can then only have come from it: 'category-6'
    // leads to the listing page with that id in the payload.
    return {
      title,
      subTitle,
      pillLabel,
      imageUri: iconOf(icon, reader),
      navigationAction: service
        ? actionOf(service, reader)
        : { route: 'digitalServiceListingPage', pageTitle: group?.name.EN, payload },
    };
  });

/** The configuration documents of the services landing page, for families and for seniors. */
export function directoryDocuments(origin: string): Record<string, DirectoryDocument> {
  const reader = { origin, language: 'EN' };
  // The keys are document paths, so a change to one changes the name under which its document is
  // found.
  return {
    'citizen-homepage/digital-services/families/prod.json': {
      searchAnimation: {
        list: [
          'Register a birth',
          'Flat application status',
          'Renew your passport',
          'Find a preschool',
          'RVZ balances',
        ],
      },
      keyMoments: {
        content: cards(
          [
            ['category-6', 'Having a baby', 'From the first scan to the family grant', 'Family'],
            ['category-7', 'Starting school', 'Places, meals and books', 'Education'],
            ['category-3', 'Moving house', 'Flats, permits and power', 'Housing'],
            ['category-1', 'A new job', 'Openings, courses and your rights', 'Work'],
            ['passport', 'Going abroad', 'Your passport in a week', 'Travel'],
          ],
          reader,
        ),
      },
      dailyLife: {
        content: cards(
          [
            ['season-parking', 'Parking', 'By the hour or by the month'],
            ['utility-bill', 'Water and power', 'Meter readings and bills'],
            ['bulky-waste', 'Bulky waste', 'Collected from your door'],
            ['library-card', 'Libraries', ''],
          ],
          reader,
        ),
      },
    },
    'citizen-homepage/digital-services/active-aging/prod.json': {
      searchAnimation: { list: ['My benefits', 'Borrow a wheelchair', 'RVZ balances'] },
      keyMoments: {
        content: cards(
          [
            ['category-2', 'Staying healthy', 'Check-ups and care at home', 'Health'],
            ['category-5', 'Your pension', 'What you get, and when', 'Money'],
            ['will-register', 'Putting things in order', 'Wills and wishes', 'Law'],
          ],
          reader,
        ),
      },
      dailyLife: {
        content: cards(
          [
            ['home-nursing', 'Help at home', 'Nurses who come to you'],
            ['scam-check', 'Is this a scam?', 'Ask before you answer'],
          ],
          reader,
        ),
      },
    },
  };
}
