import { useFlag } from '@/base/hooks';
import { checkIfUnderMaintenanceFromRange } from '@/config/maintenance';

/** Whether interest can't be registered right now; asked anew whenever the page is drawn. */
export const useRegistrationDowntime = (): boolean =>
  checkIfUnderMaintenanceFromRange(useFlag('PRESCHOOL_INDICATION_OF_INTEREST_DOWNTIME'));
