/*
 * Turns a centre's record into the details for its own page. Most values are copied or reshaped
 * from the centre, its services and its operator. The rest, including the gaps, follow from the
 * number in the centre code, so the same centre shows the same gaps each time. Dates are counted
 * back from today and move along with it.
 */
import { PreschoolDetailsDomain, type PreschoolOperatingHours } from '../../contracts/preschool/preschool-details';
import {
  PreschoolFood,
  PreschoolLevel,
  PreschoolServiceModel,
  PreschoolServiceType,
  PreschoolType,
} from '../../contracts/preschool/preschool-enumerations';
import { daysFromToday } from '../data/dates';
import type { Centre } from './centres';

/**
 * The Record type demands a text for each kind of food, so a new enum member without one fails the
 * type check.
 */
const foodTexts: Readonly<Record<PreschoolFood, string>> = {
  [PreschoolFood.VEGETARIAN]: 'Vegetarian',
  [PreschoolFood.HALAL_CERTIFIED_BEEF]: 'Halal food with certification, with beef',
  [PreschoolFood.HALAL_CERTIFIED_NO_BEEF]: 'Halal food with certification, without beef',
  [PreschoolFood.HALAL_NOT_CERTIFIED_BEEF]: 'Halal food without certification, with beef',
  [PreschoolFood.HALAL_NOT_CERTIFIED_NO_BEEF]: 'Halal food without certification, without beef',
  [PreschoolFood.NON_HALAL_BEEF]: 'Non-halal sources, with beef (no pork, no lard)',
  [PreschoolFood.NON_HALAL_NO_BEEF]: 'Non-halal sources, without beef (no pork, no lard)',
};

/**
 * The licence depends on the level and service, not just on the centre. Infants come first,
 * whatever the model. In a DS centre, the morning half day counts as kindergarten, while its full
 * day and afternoon count as childcare.
 */
function licenceOf({ serviceModel }: Centre, level: PreschoolLevel, serviceType: PreschoolServiceType): PreschoolType {
  if (level === PreschoolLevel.INFANT) return PreschoolType.EARLY_YEARS_CENTRE;
  const isKindergarten =
    serviceModel === PreschoolServiceModel.KN ||
    (serviceModel === PreschoolServiceModel.DS && serviceType === PreschoolServiceType.HALF_DAY_AM);
  return isKindergarten ? PreschoolType.KINDERGARTEN : PreschoolType.CHILDCARE_CENTRE;
}

/**
 * Makes one row for each combination of level, service type and citizenship. A service without
 * prices adds no row, so a centre that publishes none has an empty list.
 */
const mainFees = (centre: Centre) =>
  centre.services.flatMap(({ level, type, prices }) =>
    prices.map((it) => ({
      citizenship: it.type,
      levelOffered: level,
      licenceType: licenceOf(centre, level, type),
      serviceType: type,
      fees: it.price,
    })),
  );

/**
 * The deposit equals the fee passed in, which detailsOf takes from the operator: a fee of 680
 * gives a deposit of 680. The other amounts are the same everywhere.
 */
const otherCharges = (fee: number) => [
  { type: 'Registration Fee', amount: 54.5, frequency: 'Once' },
  { type: 'Deposit', amount: fee, frequency: 'Once' },
  { type: 'Uniform', amount: 36, frequency: 'Per set' },
  { type: 'Insurance', amount: 4.2, frequency: 'Yearly' },
  { type: 'Excursions (Optional)', amount: 25, frequency: 'Per trip' },
  { type: 'Swimming (Optional)', amount: 65, frequency: 'Monthly' },
];

/**
 * Types that are missing here, such as flexible care, have no known hours. Spreading the undefined
 * entry in detailsOf adds nothing, so such a service is still listed, with just its level and
 * type.
 */
const hours: Readonly<Partial<Record<PreschoolServiceType, Pick<PreschoolOperatingHours, 'weekDay' | 'weekEnd'>>>> = {
  [PreschoolServiceType.FULL_DAY]: {
    weekDay: { startTime: '07:00', endTime: '19:00' },
    weekEnd: { startTime: '07:00', endTime: '14:00' },
  },
  [PreschoolServiceType.HALF_DAY_AM]: { weekDay: { startTime: '08:00', endTime: '12:00' } },
  [PreschoolServiceType.HALF_DAY_PM]: { weekDay: { startTime: '12:30', endTime: '16:30' } },
};

/** Everything that a centre's page shows. Some centres lack a few of the details, as in real records. */
export function detailsOf(centre: Centre): PreschoolDetailsDomain {
  const { centreCode, centreName, serviceModel, location, services, operator, isXJVKindergarten } = centre;
  // Relies on a prefix of exactly two letters: PS1004 gives 1004. The remainders below then choose
  // the gaps. As 1004 % 41 is 20 and 1004 % 11 is 3, this centre has neither a location nor an
  // email address. Its licence runs for 6 + 6 * (1004 % 6) = 18 months.
  const number = Number(centreCode.slice(2));
  const isNidova = isXJVKindergarten && number % 2 === 1;
  return new PreschoolDetailsDomain({
    centreCode,
    centreName,
    centreAddress: location.centreAddress,
    location: number % 41 === 20 ? undefined : { lat: location.latitude, lng: location.longitude },
    serviceModel,
    contact: {
      email: number % 11 === 3 ? '' : `hello.${centreCode.toLowerCase()}@preschools.example`,
      phoneNumber: centre.phoneNumber,
      website: operator.website ?? '',
    },
    operatingHours: services.map(({ level, type }) => ({ level, serviceType: type, ...hours[type] })),
    fees: { mains: mainFees(centre), others: number % 7 === 2 ? [] : otherCharges(operator.fee) },
    availability: centre.vacancies.map(({ level, availability }) => ({ level, status: availability })),
    isNidova,
    isXJVKindergarten,
    isApprovedInstitution: centre.isCrai,
    certification: {
      isAnchorOperator: operator.scheme === 'anchor',
      isPartnerOperator: operator.scheme === 'partner',
      isQuirellCertified: number % 3 === 0,
    },
    motherTongue: [centre.secondLanguages.join(', ')],
    foodOffered: foodTexts[centre.foodOffered],
    licenceTenure:
      number % 19 === 4 ? {} : { numberOfMonths: 6 + 6 * (number % 6), issueDate: daysFromToday(-20 - (number % 150)) },
    transportation: centre.transportation,
    lastUpdated: daysFromToday(-3 - (number % 90)),
  });
}
