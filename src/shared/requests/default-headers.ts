export const defaultHeaders = { 'Accept-Encoding': 'application/gzip' };
