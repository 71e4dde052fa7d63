import type { PreschoolFeesType } from '@contracts/preschool/preschool-details';
import { PreschoolChildCitizenship, PreschoolServiceModel } from '@contracts/preschool/preschool-enumerations';
import type { PreschoolFilters } from '@contracts/preschool/search-records';
import { inDollars } from '@/base/format-currency';
import { getDefaultServiceTypeToDisplay, getPreschoolServiceTypeDisplay } from '../display/search-display';
import { isFullDay, isHalfDay, isN1N2K1K2Selected } from '../display/service-types';

/** The way to the centre's page. Without any of these flags, the user comes from the preschool search. */
export interface CentreEntry {
  readonly isEnteredFromBookmark?: boolean;
  /** The user comes from the search for approved institutions. */
  readonly isEnteredFromCRAI?: boolean;
  /** Whether that search lists the centre as a kindergarten. */
  readonly isKinderGarten?: boolean;
}

interface Centre extends CentreEntry {
  readonly mains: readonly PreschoolFeesType[];
  readonly serviceModel: PreschoolServiceModel;
  readonly filterSearch: Pick<PreschoolFilters, 'level' | 'childCitizenship' | 'serviceType'>;
}

interface HeadlineFee {
  /** Empty if no service was searched for and the centre has no matching one. */
  readonly service: string;
  readonly fee: string;
}

function feeText(fees: readonly PreschoolFeesType[], isRange: boolean): string {
  if (fees.length === 0) return '-';
  const amounts = fees.map((it) => Number(it.fees));
  const [lowest, highest] = [Math.min(...amounts), Math.max(...amounts)];
  return isRange && lowest !== highest ? `${inDollars(lowest)} - ${inDollars(highest)}` : inDollars(lowest);
}

const KINDERGARTEN_SERVICE = 'Kindergarten Half Day';
const CHILDCARE_SERVICE = 'Childcare Full Day';

/** The main fee on a centre's page: the fee that matches the search, or a range if the user comes from elsewhere. */
export function headlineFee(centre: Centre): HeadlineFee {
  const { mains, serviceModel, filterSearch, isEnteredFromBookmark, isEnteredFromCRAI, isKinderGarten } = centre;
  const range = (service: string, isShown: (fee: PreschoolFeesType) => boolean) => ({
    service,
    fee: feeText(mains.filter(isShown), true),
  });

  if (isEnteredFromBookmark) {
    return serviceModel === PreschoolServiceModel.KN
      ? range(KINDERGARTEN_SERVICE, (it) => isN1N2K1K2Selected(it.levelOffered) && isHalfDay(it.serviceType))
      : range(CHILDCARE_SERVICE, (it) => isFullDay(it.serviceType));
  }
  if (isEnteredFromCRAI) {
    const isCitizens = (it: PreschoolFeesType) => it.citizenship === PreschoolChildCitizenship.SC;
    return isKinderGarten
      ? range(KINDERGARTEN_SERVICE, (it) => isCitizens(it) && isHalfDay(it.serviceType))
      : range(CHILDCARE_SERVICE, (it) => isCitizens(it) && isFullDay(it.serviceType));
  }

  const { level, childCitizenship } = filterSearch;
  const matching = mains.filter((it) => it.levelOffered === level && it.citizenship === childCitizenship);
  const serviceType = filterSearch.serviceType ?? getDefaultServiceTypeToDisplay(matching.map((it) => it.serviceType));
  return {
    service: getPreschoolServiceTypeDisplay(serviceModel, level, serviceType) ?? '',
    fee: feeText(
      matching.filter((it) => it.serviceType === serviceType),
      false,
    ),
  };
}
