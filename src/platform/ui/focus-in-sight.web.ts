// Bars cover the top and the bottom of pages. Without this margin, browsers would leave the element that the tab key
// has reached below a bar. No bar is higher than the margin.
const style = document.createElement('style');
style.textContent = ':focus-visible{scroll-margin:110px 20px 70px}';
document.head.append(style);

// Browsers don't scroll to a focused card in a row when a small part of it is already visible.
document.addEventListener('keyup', ({ key }) => {
  if (key === 'Tab') document.activeElement?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
});
