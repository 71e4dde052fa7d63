// An operation's records and converters are members of its descriptor.
export * from './enumerations';
export * from './error-codes';
export * from './feature-announcements';
export { GetPersonData, GetPersonInfoWithUpdatedAt, GetPersonUserId, SavePersonData } from './person-records';
export {
  GetInfoPreferencesV2,
  GetPersonInfoPreferences,
  GetPersonPreferenceData,
  SavePersonPreferenceData,
} from './preferences';
export { GetPersonSensitiveData, RefreshPersonSensitiveData, SavePersonSensitiveData } from './sensitive-data';
export * from './shared-records';
export {
  GetHashedJwdxqbUserIdMapping,
  GetHashJwdxqbsFromUserIds,
  GetJwdxqbUserIdMapping,
  GetUserIdsByPostals,
} from './user-id-mappings';
export { GetGuestUser, GetUnifiedUserProfile, GetZibUserProfile } from './user-profiles';
export { CreateUserIdentifier, GetUserIdentifierData, UpdateUserIdentifierData } from './zib-user-identifiers';
export { CreateZibUser, GetZibUserData, GetZibUserDataByIdentifiers, UpsertZibUsersData } from './zib-users';
