import { FontFamily } from './theme/tokens';

// The app's fonts have no Tamil and Chinese characters, so browsers take these from the system's fonts. They always
// choose the regular weight, because each weight of the app's font is a separate font family. They may also choose a
// font that has only some of the Tamil letters, and show boxes for the others. So this file names the right system
// fonts for these characters.
const { REGULAR, LIGHT, SEMI_BOLD, BOLD } = FontFamily;

interface Script {
  range: string;
  /** Full names and PostScript names: it depends on the browser which of them finds a font. */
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
