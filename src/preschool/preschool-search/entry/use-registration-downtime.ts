import { useFlag, useRenderOnReturn } from '@/base/hooks';
import { checkIfUnderMaintenanceFromRange } from '@/config/maintenance';

/** Whether registering interest is unavailable at the moment. Checked on every render. */
export function useRegistrationDowntime(): boolean {
  useRenderOnReturn();
  return checkIfUnderMaintenanceFromRange(useFlag('PRESCHOOL_INDICATION_OF_INTEREST_DOWNTIME'));
}
