// All about announced maintenance, for callers that need more than one of these.

export * as MaintenanceUtil from '@/config/maintenance';
export { ProfileMaintenance } from '@/profile/profile-maintenance';
export * as BenefitsMaintenance from './wallet/payment-maintenance';
