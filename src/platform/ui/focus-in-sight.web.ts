// Browsers don't scroll to a focused card in a row when a small part of it is already visible.
document.addEventListener('keyup', ({ key }) => {
  if (key === 'Tab') document.activeElement?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
});

// Safari on iPhones zooms into a focused input whose text is smaller than 16 px, and stays there. This limit prevents
// that. Safari still zooms when the user pinches, but other browsers wouldn't. The app's page may be in a frame.
if (/iPhone/.test(navigator.userAgent)) {
  const { ownerDocument: page } = window.frameElement ?? document.documentElement;
  const viewport = page.querySelector('meta[name=viewport]');
  viewport?.setAttribute('content', 'width=device-width, initial-scale=1, maximum-scale=1');
}
