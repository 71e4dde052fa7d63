export const GetConsent = { method: 'GET', route: 'login/api/v1/consent' } as const;

/** The identity service redirects the user to this route. */
export const RedirectUser = { method: 'GET', route: 'auvent/callback' } as const;
