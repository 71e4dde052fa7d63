/**
 * Holds the built-in flag values of four projects and converts them to the flag client's JSON. The
 * configuration router calls a project's function, lays changed flags over the result and passes
 * both to projectFile, which gives each value its wire type.
 */
export type Flags = Record<string, boolean | number | string>;

/**
 * The type below is derived from this list, so a new name here makes the compiler ask for its
 * flags. The router also walks the list to see whether a changed flag belongs elsewhere.
 */
export const projects = ['MOBILE', 'BENEFITS', 'AUTH_FORWARDER', 'PERSONALISE'] as const;
export type Project = (typeof projects)[number];

/** The flags' values, unless a developer or a journey changes them. For other flags, the app uses its own defaults. */
export const flags = (certificate: () => string): Record<Project, () => Flags> => ({
  // A function, so that the certificate is read at each request and not when the router is built.
  MOBILE: () => ({
    MAINTENANCE_UNDER_MAINTENANCE: false,
    MAINTENANCE_START_TIME: '',
    MAINTENANCE_SCREEN_TITLE: 'Under maintenance',
    MAINTENANCE_SCREEN_MESSAGE: 'We are making Kindora better for you. Please come back in a while.',
    EVENT_REGISTRATION_TOGGLE: true,
    APPOINTMENTS_TOGGLE: true,
    ESERVICE_SEARCH_TOGGLE: true,
    ACTION_ITEMS_TOGGLE: true,
    CHP_INBOX_TOGGLE: true,
    FEATURE_ANNOUNCEMENT: true,
    USER_RATINGS_TOGGLE: true,
    EXPLORE_GUIDES_TOGGLE: true,
    DEV_MENU_ACCESS_TOGGLE: true,
    ENABLE_DIGITAL_SERVICES_V2: true,
    ENABLE_ESTATE_NOTICES: true,
    BOOK_FACILITIES_TOGGLE: true,
    DYNAMIC_LINK_JWS_PUBLIC_CERT: certificate(),
    MOBILE_ANALYTICS_EVENTS_MAX_AGE_MINUTES: 10080,
  }),
  BENEFITS: () => ({
    STATEMENT_OF_BENEFITS_TOGGLE: true,
    QJ_55_CREDIT_TRANSFER: true,
    QJ_KTWX_SELF_TRANSFER_AMOUNT: 1,
  }),
  AUTH_FORWARDER: () => ({ CONSENT_PAGE_ENHANCEMENTS: true, REDIRECT_AUVENT_LOGOUT: true }),
  PERSONALISE: () => ({ PERSONALISE_CHP_SEQUENCE_TOGGLE: false }),
});

/**
 * The type number and the value's field must agree: 10080 becomes t 2 with i, 1.5 becomes t 3 with
 * d. A whole number is always sent as an integer.
 */
const wired = (value: boolean | number | string) =>
  typeof value === 'boolean'
    ? { t: 0, v: { b: value } }
    : typeof value === 'string'
      ? { t: 1, v: { s: value } }
      : Number.isInteger(value)
        ? { t: 2, v: { i: value } }
        : { t: 3, v: { d: value } };

/** Converts flags to the JSON format of the flag client. */
export const projectFile = (origin: string, values: Flags) => ({
  p: { u: origin, r: 0, s: 'local' },
  f: Object.fromEntries(Object.entries(values).map(([name, value]) => [name, { ...wired(value), i: name }])),
});
