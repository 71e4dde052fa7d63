import { QELDomain } from '@/base/environment';

/** What approved institutions may be paid from a child's savings account. */
export const APPROVED_EXPENSES_URL = `${QELDomain}/family-portals/brevanti/approved-expenses.pdf`;
