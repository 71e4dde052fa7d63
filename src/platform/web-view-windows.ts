/**
 * Gives a page its own window when it opens an empty one, to fill it later. A web view has only one window: without this
 * script, iOS replaces the page by an empty one, and Android fills a window that nobody sees. The name makes a form find
 * the window.
 */
export const emptyWindowScript = `(function (open) {
  window.open = function (address, name) {
    if (address && address !== 'about:blank') return open.apply(window, arguments);
    if (name) window.name = name;
    return window;
  };
})(window.open);`;
