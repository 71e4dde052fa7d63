export * from './consent-pages';
export * from './login-consent-attributes';
export * from './person-data-api-domain';
export * from './resume-consent';
export * from './resume-consent-full';
