import { QELDomain } from '@/base/environment';

/** The list of expenses that can be paid from a child's savings account. */
export const APPROVED_EXPENSES_URL = `${QELDomain}/family-portals/brevanti/approved-expenses.pdf`;
