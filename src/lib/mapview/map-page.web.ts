/** The server that serves the app has the page too, and the page asks it for its tiles. */
export const mapPage = { source: { uri: '/maps/index.html' } };
