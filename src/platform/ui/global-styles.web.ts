// Style rules for the whole page in the browser. Rules for a single component stand beside that component.
const rules = [
  // Bars cover the top and the bottom of pages. Without this margin, browsers would leave the element that the tab key
  // has reached below a bar. No bar is higher than the margin.
  ':focus-visible{scroll-margin:110px 20px 70px}',
  // Phones' browsers would load the app anew when a page is pulled down.
  'html{overscroll-behavior:none}',
];

// Firefox stores the scroll offset of an element without layout under its position in the document. The next element at
// that position gets the offset, even on another page. So covered pages, which the navigation library hides with this
// inline style, keep their layout in Firefox.
if (/Firefox/.test(navigator.userAgent)) {
  rules.push(
    '@supports (content-visibility:hidden){' +
      'div[style="display: none;"]{display:flex!important;content-visibility:hidden}}',
  );
}

const style = document.createElement('style');
style.textContent = rules.join('');
document.head.append(style);
