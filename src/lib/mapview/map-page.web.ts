/** In the browser, the page and its tiles come from the app's own server. */
export const mapPage = { source: { uri: '/maps/index.html' } };
