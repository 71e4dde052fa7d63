import { FontFamily } from './theme/tokens';

// A browser takes another script's letters from the system's fonts: always in the regular weight, since the app's weights
// stand in the names of its fonts, and where several fonts know some Tamil letters perhaps from one that lacks the others
// and leaves boxes. The app's own fonts have none of these letters, so their names stand for the right font in that range.
const { REGULAR, LIGHT, SEMI_BOLD, BOLD } = FontFamily;

interface Script {
  range: string;
  /** Full and PostScript names: which of them finds a font depends on the browser. */
  regular: string[];
  bold: string[];
}

const scripts: Script[] = [
  {
    range: 'U+0B80-0BFF',
    regular: ['Noto Sans Tamil', 'Noto Sans Tamil Regular', 'NotoSansTamil-Regular'],
    bold: ['Noto Sans Tamil Bold', 'NotoSansTamil-Bold'],
  },
  {
    range: 'U+2E80-9FFF,U+F900-FAFF,U+FF00-FFEF',
    regular: [
      'PingFang SC Regular',
      'PingFangSC-Regular',
      'Microsoft YaHei',
      'Noto Sans CJK SC',
      'NotoSansCJKsc-Regular',
    ],
    bold: [
      'PingFang SC Semibold',
      'PingFangSC-Semibold',
      'Microsoft YaHei Bold',
      'Noto Sans CJK SC Bold',
      'NotoSansCJKsc-Bold',
    ],
  },
];

const face = (family: string, names: string[], range: string) =>
  `@font-face{font-family:"${family}";src:${names.map((name) => `local("${name}")`).join()};unicode-range:${range}}`;

const style = document.createElement('style');
style.textContent = scripts
  .flatMap(({ range, regular, bold }) => [
    ...[REGULAR, LIGHT].map((family) => face(family, regular, range)),
    ...[SEMI_BOLD, BOLD].map((family) => face(family, bold, range)),
  ])
  .join('');
document.head.append(style);
