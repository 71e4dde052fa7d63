/** Where the app finds everything: the phones' network leads there without leaving the test. */
export const HOST = 'localhost:3008';
export const ADDRESS = `http://${HOST}`;
