import type { Insets } from 'react-native';

const style = document.createElement('style');
// The area lies behind the touchable's children, which may be touchable themselves.
style.textContent = '[data-touch-area]::after{content:"";position:absolute;z-index:-1;inset:min(0px,50% - 22px)}';
document.head.append(style);

/** `hitSlop` does nothing in browsers. There, small touchables get an area of 44 by 44 points instead. */
export const touchArea = (_hitSlop: number | Insets): object => ({ dataSet: { touchArea: true } });
