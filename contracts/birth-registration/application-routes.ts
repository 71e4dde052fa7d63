export const basePath = '/birth-registration-v2/api';

/** The route of a part of one application. */
export const ofApplication = (part: string) => (applicationId: string) =>
  `/applications/${encodeURIComponent(applicationId)}/${part}/v1`;
