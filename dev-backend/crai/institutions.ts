/*
 * Builds the list of invented institutions when the module loads. Most of the variety comes from
 * arithmetic: the position of a kind and the index within it choose the operator, place, unit,
 * phone number and email. The approved centres of the preschool search are converted to the same
 * shape and follow the generated ones, and an insurer without an office comes last. Reordering
 * `kinds` therefore changes the invented details of the kinds that move.
 */
import { CraiServiceTypeCode } from '../../contracts/crai/crai-enumerations';
import type { CraiApiDomain } from '../../contracts/crai/crai-records';
import { PreschoolServiceModel } from '../../contracts/preschool/preschool-enumerations';
import { type Place, places } from '../data/places';
import { chance } from '../maps/estavia';
import { type Centre, centres } from '../preschool/centres';

/**
 * The distance is left out because it depends on the query. `searchAround` adds it to a new object
 * for each search.
 */
export type Institution = Omit<CraiApiDomain, 'distanceFromQuery'>;

interface Kind {
  readonly code: CraiServiceTypeCode;
  /**
   * Should stay at 40 or less, because `createInstitution` reserves 40 numbers for each kind.
   */
  readonly count: number;
  /** Each institution is a branch of one of these operators. */
  readonly operators: readonly string[];
}

const { AT, CC, EI, HC, IN, KN, KP, OS, PH, SE } = CraiServiceTypeCode;

/**
 * The position in this list is part of the calculation, so a new kind at the end leaves the
 * details of the others as they are.
 */
const kinds: readonly Kind[] = [
  {
    code: HC,
    count: 36,
    operators: [
      'Halvenor Polyclinic',
      "Bellwether Children's Clinic",
      'Marigold Family Practice',
      'Saint Orrin Hospital',
      'Tidewater Dental Surgery',
      'Little Steps Therapy Rooms',
    ],
  },
  { code: PH, count: 24, operators: ['Foxglove Pharmacy', 'Green Mortar Pharmacy', 'Wellspring Dispensary'] },
  { code: OS, count: 14, operators: ['Clear Harbour Optics', 'Owl & Lens', 'Second Sight Spectacles'] },
  { code: KP, count: 12, operators: ['Juniper Hall Kindergarten', 'The Acorn Academy', 'Maison Colibri'] },
  { code: EI, count: 10, operators: ['First Ladder Centre', 'Rainbow Stones Early Intervention'] },
  { code: AT, count: 9, operators: ['Reach & Roll Mobility', 'Clearer Voices Hearing Aids', 'Able Hands Devices'] },
  { code: SE, count: 8, operators: ['Lodestar School', 'Harbour Light School'] },
  { code: IN, count: 6, operators: ['Aldermoor Life', 'Three Bridges Mutual', 'Fennimore Insurance'] },
];

/** Picks a place anywhere in the country. Some institutions share a place, like shops in a mall. */
const placeOf = (kind: number, index: number): Place => places[Math.floor(chance(kind, index) * places.length)]!;

/** For example "bellwether-childrens.example". */
const domainOf = (operator: string) => `${operator.toLowerCase().replace("'", '').split(/\W+/, 2).join('-')}.example`;

/**
 * The second entry of the second kind has number 41. It belongs to "Green Mortar Pharmacy" and
 * gets the unit "#02-51", the phone number "62460468" and the address part "green-mortar.example".
 */
function createInstitution({ code, operators }: Kind, kind: number, index: number): Institution {
  const { name, block, street, postalCode, latitude, longitude } = placeOf(kind, index);
  // Operators take turns, so each one gets branches spread over the whole count.
  const operator = operators[index % operators.length]!;
  // Unique across all kinds as long as no kind has more than 40 entries. A repeated number would
  // repeat the unit and the phone number, too.
  const number = kind * 40 + index;
  const unit = `#0${1 + (number % 5)}-${10 + (number % 70)}`;
  // Gaps are deliberate parts of the data: number 5 gets a phone number of zeros, and number 4 an
  // empty email. Every second place has no name, so the address drops empty parts before joining
  // them.
  return {
    institutionCode: `${code}${1001 + index}`,
    institutionName: `${operator} (${street})`,
    institutionAddress: [`${block} ${street}`, unit, name, postalCode].filter(Boolean).join(', '),
    postalCode,
    latitude,
    longitude,
    serviceTypeCode: code,
    isPreschool: false,
    phoneNumber: number % 11 === 5 ? '00000000' : `6${2300117 + number * 3911}`,
    email: number % 7 === 4 ? '' : `Hello@${domainOf(operator)}`,
  };
}

/** Converts a centre of the preschool search. Centres that are approved there are approved institutions here, too. */
const approvedPreschool = ({ centreCode, centreName, serviceModel, location, phoneNumber }: Centre): Institution => ({
  institutionCode: centreCode,
  institutionName: centreName,
  institutionAddress: location.centreAddress.replaceAll(',', ', '),
  postalCode: location.postalCode,
  latitude: location.latitude,
  longitude: location.longitude,
  serviceTypeCode: serviceModel === PreschoolServiceModel.KN ? KN : CC,
  isPreschool: true,
  phoneNumber,
  email: `hello.${centreCode.toLowerCase()}@preschools.example`,
});

/** An insurer without an office. Only the search by name finds it, and no map shows it. */
const onlineInsurer: Institution = {
  institutionCode: 'IN2001',
  institutionName: 'Paperless Life',
  institutionAddress: 'Online only, 000000',
  postalCode: '000000',
  latitude: 0,
  longitude: 0,
  serviceTypeCode: IN,
  isPreschool: false,
  phoneNumber: '',
  email: 'Hello@Paperless-Life.example',
};

/** About 200 institutions, the same at every start. */
export const institutions: readonly Institution[] = [
  ...kinds.flatMap((kind, at) => Array.from({ length: kind.count }, (_, index) => createInstitution(kind, at, index))),
  ...centres.filter((centre) => centre.isCrai).map(approvedPreschool),
  onlineInsurer,
];
