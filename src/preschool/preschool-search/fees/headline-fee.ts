import type { PreschoolFeesType } from '@contracts/preschool/preschool-details';
import { PreschoolChildCitizenship, PreschoolServiceModel } from '@contracts/preschool/preschool-enumerations';
import type { PreschoolFilters } from '@contracts/preschool/search-records';
import { inDollars } from '@/base/format-currency';
import { getDefaultServiceTypeToDisplay, getPreschoolServiceTypeDisplay } from '../display/search-display';
import { isFullDay, isHalfDay, isN1N2K1K2Selected } from '../display/service-types';

/** How the user has come to the centre: from a search, if neither is set. */
export interface CentreEntry {
  readonly isEnteredFromBookmark?: boolean;
  /** From the search of approved institutions. */
  readonly isEnteredFromCRAI?: boolean;
  /** What that search has found is a kindergarten. */
  readonly isKinderGarten?: boolean;
}

interface Centre extends CentreEntry {
  readonly mains: readonly PreschoolFeesType[];
  readonly serviceModel: PreschoolServiceModel;
  readonly filterSearch: Pick<PreschoolFilters, 'level' | 'childCitizenship' | 'serviceType'>;
}

interface HeadlineFee {
  /** Empty when no service was asked for, and none is known. */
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

/** The one fee that a centre's page begins with: that of the search, or a range where nobody has told what to look for. */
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
