/*
 * Builds the fictional preschools of Estavia once, when the module loads. First sitesIn finds
 * built-up spots in each district, then createCentre turns each site into a centre by its index.
 * The index picks the model, operator and gaps by remainders, and the other properties through
 * chance. Changing the order of the districts, the number of sites or the lists of models and
 * operators therefore changes many centres at once.
 */
import {
  PreschoolChildCitizenship,
  PreschoolFood,
  PreschoolLevel,
  PreschoolSecondLanguage,
  PreschoolServiceModel,
  PreschoolServiceType,
  PreschoolVacancyAvailability,
} from '../../contracts/preschool/preschool-enumerations';
import type {
  PreschoolApiDomain,
  PreschoolPricing,
  PreschoolService,
} from '../../contracts/preschool/preschool-records';
import { daysFromToday } from '../data/dates';
import { places } from '../data/places';
import { chance, classOf, districts, isBuiltUp, linesAt, nameOf, type Spot } from '../maps/estavia';

/** A preschool of Estavia: the record that searches return, and details that only the centre's own page shows. */
export interface Centre extends PreschoolApiDomain {
  readonly operator: Operator;
  readonly isXJVKindergarten: boolean;
  readonly phoneNumber: string;
}

interface Operator {
  readonly name: string;
  /** Dollars a month, for a citizen who stays the whole day. */
  readonly fee: number;
  /**
   * Written with or without a scheme, as the entries below show, or missing altogether.
   */
  readonly website?: string;
  readonly scheme?: 'anchor' | 'partner';
}

const childcare: readonly Operator[] = [
  { name: 'Little Heron Preschool', fee: 680, website: 'www.little-heron.example', scheme: 'anchor' },
  { name: 'Bramble & Bee', fee: 720, website: 'https://bramble-and-bee.example', scheme: 'anchor' },
  { name: 'Sunny Pebble Childcare', fee: 800, website: 'sunny-pebble.example', scheme: 'partner' },
  { name: 'Cedar Sprouts', fee: 960, scheme: 'partner' },
  { name: 'The Paper Boat', fee: 1190, website: 'www.the-paper-boat.example' },
  { name: 'Kindlewood House', fee: 1420, website: 'www.kindlewood.example' },
  { name: 'Skylark Early Learning', fee: 1780.5, website: 'https://skylark.example/preschools' },
  { name: 'Copper Beech International', fee: 2350, website: 'www.copper-beech.example' },
];
/**
 * XJV Kindergarten must stay first, because createCentre recognises it by its position.
 */
const kindergartens: readonly Operator[] = [
  { name: 'XJV Kindergarten', fee: 460, website: 'www.xjv.example/kindergartens' },
  { name: 'Willow Bell Kindergarten', fee: 620 },
  { name: 'Three Kites Kindergarten', fee: 900, website: 'www.three-kites.example' },
  { name: 'Marble Court Kindergarten', fee: 1650, website: 'www.marble-court.example' },
];

const { CC, EYC, KN, DS, EYC_DS } = PreschoolServiceModel;
/**
 * The index runs through this list again and again, so the number of times a model appears sets
 * its share: CC fills 10 of the 20 places, and therefore half of the centres.
 */
const models = [CC, KN, CC, DS, CC, EYC, CC, KN, CC, EYC_DS, CC, DS, KN, CC, CC, EYC, KN, CC, DS, CC];

const { INFANT, PG, N1, N2, K1, K2 } = PreschoolLevel;
/**
 * Each list runs from the youngest level to the oldest. That is why createCentre adds INFANT at
 * the front.
 */
const levelsOf: Readonly<Record<PreschoolServiceModel, readonly PreschoolLevel[]>> = {
  [CC]: [PG, N1, N2, K1, K2],
  [EYC]: [INFANT, PG, N1, N2],
  [KN]: [N1, N2, K1, K2],
  [DS]: [PG, N1, N2, K1, K2],
  [EYC_DS]: [INFANT, PG, N1, N2, K1, K2],
};
/** Relative to the operator's `fee`. The other levels cost exactly that. */
const levelFactor: Readonly<Partial<Record<PreschoolLevel, number>>> = { [INFANT]: 1.75, [PG]: 1.15, [N1]: 1.05 };
/**
 * A share of the operator's full-day fee, which priceOf multiplies with the factors for level and
 * citizenship.
 */
const serviceFactor: Readonly<Record<PreschoolServiceType, number>> = {
  [PreschoolServiceType.FULL_DAY]: 1,
  [PreschoolServiceType.HALF_DAY_AM]: 0.7,
  [PreschoolServiceType.HALF_DAY_PM]: 0.7,
  [PreschoolServiceType.FLEXI_CARE_1]: 0.35,
  [PreschoolServiceType.FLEXI_CARE_3]: 0.6,
  // This price is for a single day.
  [PreschoolServiceType.EMERGENCY_CARE]: 0.08,
};
const citizenshipFactor: Readonly<Record<PreschoolChildCitizenship, number>> = {
  [PreschoolChildCitizenship.SC]: 1,
  [PreschoolChildCitizenship.PR]: 1.2,
  [PreschoolChildCitizenship.FR]: 1.5,
};

/**
 * Each entry is the full set of second languages of one centre, and pick chooses one entry as a
 * whole.
 */
const languages = [
  [PreschoolSecondLanguage.ZH],
  [PreschoolSecondLanguage.ZH, PreschoolSecondLanguage.MS],
  [PreschoolSecondLanguage.ZH, PreschoolSecondLanguage.TA],
  [PreschoolSecondLanguage.MS],
  [PreschoolSecondLanguage.ZH, PreschoolSecondLanguage.MS, PreschoolSecondLanguage.TA],
  [PreschoolSecondLanguage.TA, PreschoolSecondLanguage.OTHERS],
  [PreschoolSecondLanguage.NA],
];

/**
 * Needs chance to stay below 1, since a value of 1 would point past the end of the list. The
 * subject is a number that sets this draw apart from the centre's other draws, so a new property
 * should get one of its own.
 */
const pick = <T>(list: readonly T[], index: number, subject: number): T =>
  list[Math.floor(chance(index, subject) * list.length)]!;

/**
 * A kindergarten has just the two half days. All others offer the full day, and all but CC are
 * sure to offer the morning too. The two flexible types come together or not at all.
 */
function typesOf(model: PreschoolServiceModel, index: number): PreschoolServiceType[] {
  const { FULL_DAY, HALF_DAY_AM, HALF_DAY_PM, FLEXI_CARE_1, FLEXI_CARE_3, EMERGENCY_CARE } = PreschoolServiceType;
  if (model === KN) return [HALF_DAY_AM, HALF_DAY_PM];
  const types: PreschoolServiceType[] = [FULL_DAY];
  if (model !== CC || chance(index, 1) < 0.6) types.push(HALF_DAY_AM);
  if (chance(index, 2) < 0.35) types.push(HALF_DAY_PM);
  if (chance(index, 3) < 0.3) types.push(FLEXI_CARE_1, FLEXI_CARE_3);
  if (chance(index, 4) < 0.25) types.push(EMERGENCY_CARE);
  return types;
}

function priceOf(
  fee: number,
  level: PreschoolLevel,
  type: PreschoolServiceType,
  citizenship: PreschoolChildCitizenship,
) {
  const factor = (levelFactor[level] ?? 1) * serviceFactor[type] * citizenshipFactor[citizenship];
  // A plain fee is returned as it is, so 1780.5 keeps its cents. Others are rounded to the nearest
  // 5: for a fee of 680, level N1 costs a citizen 680 * 1.05 = 714 for the full day, which becomes
  // 715.
  return factor === 1 ? fee : Math.round((fee * factor) / 5) * 5;
}

function servicesOf(model: PreschoolServiceModel, levels: readonly PreschoolLevel[], fee: number, index: number) {
  const lastUpdated = new Date(daysFromToday(-3 - (index % 90)));
  // Centres such as those at index 11 and 34 publish no prices. Their services exist with an empty
  // list, which leaves the centre without a fee in a search.
  const isSilent = index % 23 === 11;
  const prices = (level: PreschoolLevel, type: PreschoolServiceType): PreschoolPricing[] =>
    isSilent
      ? []
      : PreschoolChildCitizenship.fn
          .values()
          .map((citizenship) => ({ type: citizenship, price: priceOf(fee, level, type, citizenship) }));
  return levels.flatMap((level) =>
    typesOf(model, index).map((type): PreschoolService => ({ level, type, lastUpdated, prices: prices(level, type) })),
  );
}

/**
 * Here the level is the position in the centre's own list of levels, not an enum value. The limits
 * add up: below 0.35 is immediate, the next 0.3 within a year, the next 0.29 later, and the rest
 * NA.
 */
function availabilityOf(index: number, level: number): PreschoolVacancyAvailability {
  const { IMMEDIATE, WITHIN_1_YEAR, MORE_THAN_1_YEAR, NA } = PreschoolVacancyAvailability;
  const luck = chance(index, level, 6);
  return luck < 0.35 ? IMMEDIATE : luck < 0.65 ? WITHIN_1_YEAR : luck < 0.94 ? MORE_THAN_1_YEAR : NA;
}

interface Site {
  /**
   * Longitude first, then latitude, which is the order in which createCentre reads it.
   */
  readonly spot: Spot;
  readonly address: string;
  readonly postalCode: string;
}

/** The name of the street that the map shows at this spot. */
function streetAt(spot: Spot): string {
  const [i, j] = linesAt(spot);
  // A spot usually lies between two lines of the street grid, so each coordinate is rounded to the
  // nearest line.
  const lines = [Math.round(i), Math.round(j)] as const;
  const direction = classOf(lines[0]) === 'motorway' ? 1 : 0;
  // The line in the first direction normally gives the name. If it is a motorway, the line that
  // crosses it does, and the two numbers swap roles.
  const [line, along] = direction ? [lines[1], lines[0]] : lines;
  return nameOf(direction, line, along, classOf(line));
}

/** Spreads sites evenly around the middle of a district, wherever there are houses. */
function sitesIn({ street, spot: middle }: (typeof districts)[number], count: number): Site[] {
  // The first two digits of the postal code come from a known place in the same street, or are 10
  // if there is none.
  const sector = places.find((place) => place.street === street)?.postalCode.slice(0, 2) ?? '10';
  const sites: Site[] = [];
  // Runs until enough spots are built up. Skipped steps still count, so a district with many gaps
  // gets sites further out than the radius of 0.0165.
  for (let step = 0; sites.length < count; step += 1) {
    // Each step turns by 2.4 radians, and the square root makes the radius grow more slowly
    // further out. Together they fill the circle evenly instead of crowding its middle.
    const [angle, radius] = [step * 2.4, 0.0165 * Math.sqrt((step + 0.5) / count)];
    const spot: Spot = [middle[0] + radius * Math.cos(angle), middle[1] + radius * Math.sin(angle)];
    if (!isBuiltUp(spot)) continue;
    // Differs at each step, so no two sites of a district share a postal code. Step 0 gives 2003,
    // and with it house number 1 + 2003 % 89 = 46.
    const number = 2003 + step * 37;
    sites.push({ spot, address: `${1 + (number % 89)} ${streetAt(spot)}`, postalCode: `${sector}${number}` });
  }
  return sites;
}

/** Most families of this backend live in Lantern Walk, so a search there finds several pages of centres. */
const sites = districts.flatMap((district) => sitesIn(district, district.street === 'Lantern Walk' ? 56 : 16));

const LONGEST_NAME =
  'The Wandering Lighthouse Early Childhood Centre for Curious Children, Gentle Giants and Their Grandparents';

function createCentre(own: Site, index: number): Centre {
  // Some centres share a building, and so a place on the map.
  const site = index % 8 === 7 ? sites[index - 1]! : own;
  const serviceModel = models[index % models.length]!;
  const operators = serviceModel === KN ? kindergartens : childcare;
  // In this order, no operator has two centres in the same building.
  const operator = operators[(index * 3 + Math.floor(index / 20)) % operators.length]!;
  const isXJVKindergarten = operator === kindergartens[0];
  // Copies the list, because unshift in the next step would otherwise add INFANT to the shared one
  // in levelsOf.
  const levels = isXJVKindergarten ? [K1, K2] : [...levelsOf[serviceModel]];
  if (serviceModel === CC && chance(index, 7) < 0.5) levels.unshift(INFANT);
  // A centre without vacancies has an empty list instead of entries, so a search sorted by vacancy
  // puts it last.
  const hasVacancies = index % 17 !== 5;
  const [longitude, latitude] = site.spot;
  // The code carries the index, from PS1001 for index 0, and detailsOf reads the number back out
  // of it. One centre has a very long name, and some have a phone number of eight zeros.
  return {
    centreCode: `PS${1001 + index}`,
    centreName: index === 4 ? LONGEST_NAME : `${operator.name} @ ${site.address}`,
    serviceModel,
    location: {
      centreAddress: `${site.address},#0${1 + (index % 4)}-${10 + (index % 80)},${site.postalCode}`,
      postalCode: site.postalCode,
      latitude: Number(latitude.toFixed(6)),
      longitude: Number(longitude.toFixed(6)),
    },
    services: servicesOf(serviceModel, levels, operator.fee, index),
    vacancies: hasVacancies ? levels.map((level, at) => ({ level, availability: availabilityOf(index, at) })) : [],
    secondLanguages: pick(languages, index, 8),
    foodOffered: pick(PreschoolFood.fn.values(), index, 9),
    transportation: chance(index, 10) < 0.4,
    isCrai: chance(index, 11) < 0.45,
    operator,
    isXJVKindergarten,
    phoneNumber: index % 13 === 6 ? '00000000' : `6${1200345 + index * 4177}`,
  };
}

/** 200 centres, the same at every start. */
export const centres: readonly Centre[] = sites.map(createCentre);

/**
 * The code must match exactly, including its capitals. An unknown code gives undefined.
 */
export const findCentre = (centreCode: string): Centre | undefined =>
  centres.find((centre) => centre.centreCode === centreCode);
