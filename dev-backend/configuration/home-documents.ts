/*
 * Defines the order of the home page's sections as documents. Three of them share the usual order,
 * and the test variant is derived from it, so a section added to the usual order reaches all four.
 */
import { HomepageComponents } from '../../contracts/personalise/homepage-components';

const {
  ACTION_ITEMS,
  APPOINTMENTS,
  BENEFIT_SUPPORT,
  CAROUSEL,
  CIVLANE_BANNER,
  CUSTOMISE_INTEREST,
  GOVERNMENT_SCHEMES,
  JG_CARD,
  RECENT_POPULAR_SERVICES,
  SENIOR_CAROUSEL,
  SENIOR_DISCOUNTS,
  SENIOR_EVENTS_BANNER,
  SERVICES,
  SPECIAL_CAMPAIGN,
  ZG_CARD,
} = HomepageComponents;

const usualOrder = [
  ACTION_ITEMS,
  CUSTOMISE_INTEREST,
  APPOINTMENTS,
  RECENT_POPULAR_SERVICES,
  SPECIAL_CAMPAIGN,
  BENEFIT_SUPPORT,
  ZG_CARD,
  JG_CARD,
  SERVICES,
  CIVLANE_BANNER,
  CAROUSEL,
  SENIOR_CAROUSEL,
  SENIOR_EVENTS_BANNER,
  GOVERNMENT_SCHEMES,
  SENIOR_DISCOUNTS,
];

/**
 * Moves the given sections to the front without repeating them: the test variant starts with
 * BENEFIT_SUPPORT, APPOINTMENTS, ACTION_ITEMS, CUSTOMISE_INTEREST, and still has 15 entries.
 */
const first = (...sections: string[]) => [...sections, ...usualOrder.filter((key) => !sections.includes(key))];

/** The order of the home page's sections, for everyone and for each variant of the experiment with the order. */
export const homeOrderDocuments = {
  'citizen-homepage/unpersonalised-sequence/prod.json': usualOrder,
  'citizen-homepage/sequence/prod/default.json': usualOrder,
  'citizen-homepage/sequence/prod/control.json': usualOrder,
  'citizen-homepage/sequence/prod/test.json': first(BENEFIT_SUPPORT, APPOINTMENTS),
};
