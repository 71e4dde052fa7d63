/*
 * Builds the create and patch requests from one model, whose rules differ by validation group:
 * fields required on creation can be left out of a patch.
 */
import { ApiRecord, extending } from '../../../core';
import { EServiceMaintenance } from '../model/eservice-maintenance';

export class CreateEServiceMaintenanceApiRequest extends extending(
  EServiceMaintenance,
)<CreateEServiceMaintenanceApiRequest> {}

export class PatchEServiceMaintenanceApiRequest extends extending(
  EServiceMaintenance,
)<PatchEServiceMaintenanceApiRequest> {}

export class CreateEServiceMaintenanceApiResponse extends ApiRecord<CreateEServiceMaintenanceApiResponse> {}
