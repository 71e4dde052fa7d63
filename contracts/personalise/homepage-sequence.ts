// Other clients of the service call these operations. The app takes the order of its home page from remote documents.

export const GetHomepageSequence = {
  method: 'GET',
  route: 'personalise/homepage-sequence/api/v1/sequence',
} as const;

export const AddHomepageSequence = {
  method: 'POST',
  route: 'personalise/homepage-sequence/api/v1/add',
} as const;

/** The app reads its experiments with `GetActiveMatchingExperiments` instead. */
export const GetUserExperiments = { method: 'GET', route: 'personalise/api/v1/experiments' } as const;
