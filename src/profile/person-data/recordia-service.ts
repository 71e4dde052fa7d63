import { computeAgeGroup, updateAgeGroupInState, updateUserProfileStoreState } from './age-group';
import { saveBasicRecordiaData } from './basic-recordia-data';
import * as client from './recordia-client';
import * as clientV2 from './recordia-client-v2';
import { parseDate } from './recordia-dates';
import { getSortedChildren, getSortedRvzContributions } from './recordia-person';

export type { RecordiaPerson } from './recordia-client';
export type { RecordiaAddress, RecordiaPersonV2 } from './recordia-person';

/** Version 1 of the person-data service, for the screens. */
export const RecordiaService = {
  getRecordiaData: client.getRecordiaData,
  getPersonData: client.getPersonData,
  getPersonName: client.getPersonName,
  getChildren: client.getChildren,
  fetchPreferences: client.fetchPreferences,
  checkKtwx: client.checkKtwx,
  parseDate,
  saveBasicRecordiaData,
  computeAgeGroup,
  updateUserProfileStoreState,
  updateAgeGroupInState,
  getValidityMs: client.getValidityMs,
};

/** The current version of the person-data service, for the screens. */
export const RecordiaServiceV2 = {
  getRawRecordiaDataWithUpdatedAt: clientV2.getRawRecordiaDataWithUpdatedAt,
  getRecordiaPersonWithUpdatedAt: clientV2.getRecordiaPersonWithUpdatedAt,
  getFullRecordiaPersonWithUpdatedAt: clientV2.getFullRecordiaPersonWithUpdatedAt,
  getRecordiaPersonSensitiveData: clientV2.getRecordiaPersonSensitiveData,
  getSortedChildren,
  getSortedRvzContributions,
};
