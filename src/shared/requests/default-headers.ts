export const defaultHeaders = {
  'Accept-Encoding': 'application/gzip',
  // Phones keep answers on their disk, and take a document without an age limit from there for a tenth of its age.
  'Cache-Control': 'no-store',
};
