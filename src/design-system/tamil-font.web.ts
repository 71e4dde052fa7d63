import { FontFamily } from './theme/tokens';

// Where several fonts know some Tamil letters, browsers may pick one that lacks the others and leave boxes. The app's
// own fonts have none of them, so their names stand for the system's Tamil font in that range.
const { REGULAR, LIGHT, SEMI_BOLD, BOLD } = FontFamily;

const face = (family: string, ...names: string[]) =>
  `@font-face{font-family:"${family}";src:${names.map((name) => `local("${name}")`).join()};unicode-range:U+0B80-0BFF}`;

const style = document.createElement('style');
style.textContent = [
  ...[REGULAR, LIGHT].map((family) =>
    face(family, 'Noto Sans Tamil', 'Noto Sans Tamil Regular', 'NotoSansTamil-Regular'),
  ),
  ...[SEMI_BOLD, BOLD].map((family) => face(family, 'Noto Sans Tamil Bold', 'NotoSansTamil-Bold')),
].join('');
document.head.append(style);
