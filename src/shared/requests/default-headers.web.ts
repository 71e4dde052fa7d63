/** Browsers set `Accept-Encoding` themselves, and log an error if a script tries to. */
export const defaultHeaders = {};
