export const GetConsent = { method: 'GET', route: 'login/api/v1/consent' } as const;

/** Where the identity service sends the user back to. */
export const RedirectUser = { method: 'GET', route: 'auvent/callback' } as const;
