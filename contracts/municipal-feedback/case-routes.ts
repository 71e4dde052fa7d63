/** Has the case service bring over the user's cases from the municipal case system. The answer says nothing. */
export const FetchCasesFromZvqz = { method: 'GET', route: '/civlane/api/v1/cases/zvqz' } as const;
