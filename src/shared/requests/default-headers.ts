export const defaultHeaders = {
  'Accept-Encoding': 'application/gzip',
  // Phones cache responses on disk. One without an expiry date counts as fresh for a tenth of its age.
  'Cache-Control': 'no-cache, no-store',
};
