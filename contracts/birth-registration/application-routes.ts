export const basePath = '/birth-registration-v2/api';

/** Creates the route for one part of an application. */
export const ofApplication = (part: string) => (applicationId: string) =>
  `/applications/${encodeURIComponent(applicationId)}/${part}/v1`;
