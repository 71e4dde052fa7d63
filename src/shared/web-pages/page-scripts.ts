/** Reports that the app's own scripts post from every page. They are no part of what pages may send by themselves. */
export const PageReport = {
  Title: 'TitleEvent',
  SizeChange: 'SizeChangeEvent',
  DocumentTitle: 'documentTitleChange:',
  DocumentSize: 'documentSizeChange:',
  NavigationState: 'navStateChange:',
} as const;

interface PageInsets {
  mastheadHeight: number;
  statusBarHeight: number;
}

/** Tells a page that it runs inside the app, and how much of it the app covers. */
export const contextScript = ({ mastheadHeight, statusBarHeight }: PageInsets): string => `(function () {
  window.kindoraView = { mastheadHeight: ${mastheadHeight}, statusBarHeight: ${statusBarHeight} };
  try { window.sessionStorage.setItem('kindora', 'true'); } catch (noStorage) {}
})();`;

/** Android runs the app's scripts again at every jump within a page, which must be watched once. */
export const oncePerDocument = `
  if (document.isWatchedByKindora) return;
  Object.defineProperty(document, 'isWatchedByKindora', { value: true });`;

export const observerScript = `(function () {${oncePerDocument}
  var post = function (name, value) { window.ReactNativeWebView.postMessage(name + JSON.stringify(value)); };
  var page = document.documentElement;

  var pushState = window.history.pushState;
  window.history.pushState = function () {
    var result = pushState.apply(this, arguments);
    post('${PageReport.NavigationState}', { url: window.location.href, historySize: window.history.length });
    return result;
  };

  if (document.head) new MutationObserver(function () {
    post('${PageReport.DocumentTitle}', { title: document.title, url: window.location.href });
  }).observe(document.head, { childList: true, subtree: true, characterData: true });

  new MutationObserver(function () {
    post('${PageReport.DocumentSize}', { width: page.scrollWidth, height: page.scrollHeight });
  }).observe(document, { subtree: true, attributes: true });

  var reportWhenReady = function () {
    var body = document.body;
    if (document.readyState !== 'complete' || !body) return;
    post('${PageReport.Title}', { title: document.title, url: window.location.href });
    post('${PageReport.SizeChange}', { height: Math.max(
      body.scrollHeight, body.offsetHeight, page.clientHeight, page.scrollHeight, page.offsetHeight
    ) });
  };
  reportWhenReady();
  document.addEventListener('readystatechange', reportWhenReady);
})();`;

export const paddingScript = (inset: number | undefined): string =>
  `if (document.body) document.body.style.paddingTop = '${inset || 0}px';`;

/** Written as JSON: the address comes from a page, and must stay a text. */
export const locationScript = (address: string): string => `window.location.href = ${JSON.stringify(address)};`;

export const deviceInfoScript = (deviceInfo: object): string =>
  `window.postMessage(${JSON.stringify(deviceInfo)}, '*');`;

/**
 * Answers the page that asked for the position. By the time the script runs another page may be there, and only the page
 * itself can tell for sure.
 */
export function positionScript(askedBy: string, position: { lat: number; lng: number } | null): string {
  const answer = position
    ? `kindoraGetCurrentPositionSuccessCallback(${position.lat}, ${position.lng});`
    : 'kindoraGetCurrentPositionFailureCallback();';
  return `if (window.location.origin === ${JSON.stringify(new URL(askedBy).origin)}) ${answer}`;
}
