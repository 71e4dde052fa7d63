/** Messages that the app's own scripts send from every page. Pages themselves are not meant to send them. */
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

/** Ends a script that has already run in the document: Android runs it again at every jump within a page. */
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

/** The address comes from a web page. As JSON it stays a text, and can't run as code. */
export const locationScript = (address: string): string => `window.location.href = ${JSON.stringify(address)};`;

export const deviceInfoScript = (deviceInfo: object): string =>
  `window.postMessage(${JSON.stringify(deviceInfo)}, '*');`;

/**
 * Answers the page that asked for the position. Another page may have loaded meanwhile, so the script itself checks
 * where it runs.
 */
export function positionScript(askedBy: string, position: { lat: number; lng: number } | null): string {
  const answer = position
    ? `kindoraGetCurrentPositionSuccessCallback(${position.lat}, ${position.lng});`
    : 'kindoraGetCurrentPositionFailureCallback();';
  return `if (window.location.origin === ${JSON.stringify(new URL(askedBy).origin)}) ${answer}`;
}
