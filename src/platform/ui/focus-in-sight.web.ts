// Bars lie over the pages, at their top and at their end. Browsers know nothing of them, and would leave there what the
// tab key has reached. No bar is higher than this.
const style = document.createElement('style');
style.textContent = ':focus-visible{scroll-margin:110px 20px 70px}';
document.head.append(style);

// By themselves they leave a card in a row beyond the edge as long as a strip of it is in view.
document.addEventListener('keyup', ({ key }) => {
  if (key === 'Tab') document.activeElement?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
});
