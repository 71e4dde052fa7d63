import type { Insets } from 'react-native';

const style = document.createElement('style');
// Behind what the touchable shows, as that may be pressed by itself.
style.textContent = '[data-touch-area]::after{content:"";position:absolute;z-index:-1;inset:min(0px,50% - 22px)}';
document.head.append(style);

/** The toolkit's touchables have no `hitSlop` in a browser. They get 44 points in each direction, and no more. */
export const touchArea = (_hitSlop: number | Insets): object => ({ dataSet: { touchArea: true } });
