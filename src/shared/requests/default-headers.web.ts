/** Browsers choose the encodings themselves, and log an error for every page script that tries to. */
export const defaultHeaders = {};
