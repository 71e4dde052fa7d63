// Bars cover the top and the bottom of pages. Without this margin, browsers would leave the element that the tab key
// has reached below a bar. No bar is higher than the margin.
const style = document.createElement('style');
// Phones' browsers would load the app anew when a page is pulled down.
style.textContent = ':focus-visible{scroll-margin:110px 20px 70px}html{overscroll-behavior:none}';
document.head.append(style);

// Firefox stores the scroll offset of an element without layout under its position in the document. The next element at
// that position gets the offset, even on another page. So covered pages, which the navigation library hides with this
// inline style, keep their layout in Firefox.
if (/Firefox/.test(navigator.userAgent)) {
  style.textContent +=
    '@supports (content-visibility:hidden){' +
    'div[style="display: none;"]{display:flex!important;content-visibility:hidden}}';
}

// Browsers don't scroll to a focused card in a row when a small part of it is already visible.
document.addEventListener('keyup', ({ key }) => {
  if (key === 'Tab') document.activeElement?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
});

// Safari on iPhones zooms into a focused input whose text is smaller than 16 px, and stays there. With this limit it
// doesn't, and still zooms when the user pinches. Other browsers wouldn't. The app's page may be in a frame.
if (/iPhone/.test(navigator.userAgent)) {
  const { ownerDocument: page } = window.frameElement ?? document.documentElement;
  const viewport = page.querySelector('meta[name=viewport]');
  viewport?.setAttribute('content', 'width=device-width, initial-scale=1, maximum-scale=1');
}
