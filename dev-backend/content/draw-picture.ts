/*
 * Draws the pictures and icons of the content as SVG text. A table holds the shapes and the colour
 * of each motif, and both drawing functions place these shapes on a background of that colour. In
 * a picture, the landscape behind the motif comes from numbers derived from a seed text, so the
 * same motif and seed always give the same drawing. The order in which those numbers are drawn is
 * part of the result.
 */
import { createHash } from 'node:crypto';
import type { Category } from '../../contracts/content/classification';

interface Drawing {
  /**
   * Fills the disc or square behind the motif and also replaces "ink", so that inked details look
   * like holes in the white shapes.
   */
  colour: string;
  /** SVG shapes on a square of 64 points. "ink" stands for `colour`. */
  shapes: string;
}

const white = 'fill="#fff"';

/** The motifs that stand in the middle of a picture. */
const drawings = {
  briefcase: {
    colour: '#4B539F',
    shapes: `<path ${white} d="M6 22h52v32H6z"/><path d="M24 22v-8h16v8" fill="none" stroke="#fff" stroke-width="5"/>
      <path fill="ink" d="M6 36h52v4H6zM28 33h8v10h-8z"/>`,
  },
  heart: {
    colour: '#C0395B',
    shapes: `<path ${white} d="M32 56C8 40 4 28 10 18c6-9 18-8 22 2 4-10 16-11 22-2 6 10 2 22-22 38z"/>
      <path d="M12 33h12l4-9 7 17 4-8h13" fill="none" stroke="ink" stroke-width="4" stroke-linejoin="round"/>`,
  },
  house: {
    colour: '#B35C00',
    shapes: `<path ${white} d="M4 32 32 8l28 24-3 4-5-4v24H12V32l-5 4z"/><path fill="ink" d="M27 56V40h10v16zM17 36h7v7h-7zM40 36h7v7h-7z"/>`,
  },
  bus: {
    colour: '#1C76D5',
    shapes: `<rect ${white} x="8" y="10" width="48" height="40" rx="7"/><path fill="ink" d="M13 17h17v14H13zM34 17h17v14H34zM13 39h7v4h-7zM44 39h7v4h-7z"/>
      <circle cx="19" cy="51" r="6" fill="#282828"/><circle cx="45" cy="51" r="6" fill="#282828"/>`,
  },
  coins: {
    colour: '#8A6A00',
    shapes: `<circle ${white} cx="25" cy="27" r="18"/><circle fill="#FCE7BC" cx="41" cy="41" r="17"/>
      <path d="M41 31v20M46 35c-8-4-12 3-5 6s3 9-6 5" fill="none" stroke="ink" stroke-width="3.500"/>`,
  },
  pram: {
    colour: '#7A4FA3',
    shapes: `<path ${white} d="M10 30h44c0 14-9 19-22 19S10 44 10 30z"/><path fill="#F3E3FF" d="M34 8c12 1 20 9 20 20H34z"/>
      <path d="M10 30 5 18H1" fill="none" stroke="#fff" stroke-width="4"/><circle ${white} cx="20" cy="55" r="5"/><circle ${white} cx="44" cy="55" r="5"/>`,
  },
  book: {
    colour: '#097123',
    shapes: `<path ${white} d="M4 14c10-4 20-3 28 3 8-6 18-7 28-3v38c-10-4-20-3-28 3-8-6-18-7-28-3z"/>
      <path d="M32 17v38M11 24c5-1 10-1 14 1M11 33c5-1 10-1 14 1M39 25c4-2 9-2 14-1M39 34c4-2 9-2 14-1" fill="none" stroke="ink" stroke-width="3"/>`,
  },
  shield: {
    colour: '#2C4A6E',
    shapes: `<path ${white} d="M32 5c8 5 16 7 24 7 0 22-5 37-24 47C13 49 8 34 8 12c8 0 16-2 24-7z"/>
      <path d="m20 32 9 9 16-18" fill="none" stroke="ink" stroke-width="6"/>`,
  },
  leaf: {
    colour: '#3E7D2C',
    shapes: `<path ${white} d="M10 52C4 24 22 8 56 8c2 30-14 48-40 44z"/><path d="M8 58c8-18 18-28 34-36" fill="none" stroke="ink" stroke-width="4"/>`,
  },
  columns: {
    colour: '#8C4A2F',
    shapes: `<path ${white} d="M32 6 60 20v6H4v-6zM9 30h8v20H9zM22 30h8v20h-8zM35 30h8v20h-8zM48 30h8v20h-8zM4 53h56v6H4z"/>`,
  },
  phone: {
    colour: '#34607A',
    shapes: `<rect ${white} x="17" y="4" width="30" height="56" rx="6"/><path fill="ink" d="M21 11h22v38H21zM29 53h6v3h-6z"/>
      <path d="m26 30 5 5 8-10" fill="none" stroke="#fff" stroke-width="4"/>`,
  },
  ball: {
    colour: '#A63D14',
    shapes: `<circle ${white} cx="32" cy="32" r="26"/><path d="M32 6v52M6 32h52M13 13c12 10 12 28 0 38M51 13c-12 10-12 28 0 38" fill="none" stroke="ink" stroke-width="3"/>`,
  },
  gift: {
    colour: '#A1123A',
    shapes: `<path ${white} d="M6 20h52v12H6zM10 35h44v23H10z"/><path fill="ink" d="M28 20h8v38h-8z"/>
      <path d="M32 19C16 19 14 6 22 6c6 0 9 7 10 13 1-6 4-13 10-13 8 0 6 13-10 13z" fill="none" stroke="#fff" stroke-width="4"/>`,
  },
} satisfies Record<string, Drawing>;
/**
 * The table uses `satisfies` and not a type annotation, which keeps its keys as literal names. A
 * new drawing thus extends this type by itself.
 */
export type Motif = keyof typeof drawings;

/**
 * The record type demands an entry for every category, so a new category does not compile until it
 * has a motif.
 */
export const motifOf: Readonly<Record<Category, Motif>> = {
  Benefits: 'gift',
  Education: 'book',
  Environment: 'leaf',
  'Family and Community': 'pram',
  Finances: 'coins',
  Health: 'heart',
  'Heritage and Culture': 'columns',
  Housing: 'house',
  'Jobs, Business and Economy': 'briefcase',
  'Public safety and Security': 'shield',
  Technology: 'phone',
  'Transport and Travel': 'bus',
  'Sports and Recreation': 'ball',
};

/**
 * Replaces the letters "ink" wherever they occur, not just as a whole value: a fill of "pink"
 * would turn into "p" followed by the colour. Shapes must not contain them otherwise.
 */
const shapesOf = (motif: Motif) => drawings[motif].shapes.replaceAll('ink', drawings[motif].colour);

const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;

/**
 * The motif grows from 64 to about 83 points, and the shift by 30 leaves nearly equal margins on
 * the 144-point square.
 */
export const drawIcon = (motif: Motif): string =>
  svg(
    144,
    144,
    `<rect width="144" height="144" rx="36" fill="${drawings[motif].colour}"/><g transform="translate(30 30) scale(1.3)">${shapesOf(motif)}</g>`,
  );

/** Creates a generator of pseudo-random numbers. The same text gives the same numbers, and so the same picture. */
function chancesOf(text: string) {
  // The digest has 32 bytes and each call uses up one. A picture takes 15; after the 32nd, every
  // call would return `low`.
  const next = createHash('sha256').update(text).digest().values();
  // Maps a byte to the range with both ends included: the byte 0 gives `low`, 255 gives `high`,
  // and 51 between 240 and 330 gives 240 + 0.2 * 90 = 258.
  return (low: number, high: number) => Math.round(low + ((next.next().value ?? 0) / 255) * (high - low));
}

/** Hues of the sky and the hills at several times of day. */
const hours = [
  [205, 100],
  [215, 160],
  [30, 25],
  [335, 250],
  [190, 130],
] as const;

/** Draws the motif in front of a landscape that depends on `seed`. */
export function drawPicture(motif: Motif, seed: string): string {
  const [width, height] = [720, 405];
  const between = chancesOf(seed);
  // The index runs from 0 to 4, for example byte 128 gives 2 and with it the hues 30 and 25. The
  // fallback only serves the type checker.
  const [sky, land] = hours[between(0, hours.length - 1)] ?? hours[0];
  const hill = (top: number, lightness: number) => {
    const [left, middle, right] = [
      between(top - 40, top + 40),
      between(top - 70, top + 20),
      between(top - 40, top + 40),
    ];
    // The outline runs from the left edge over a crest to the right edge and closes along the
    // bottom. The 720 and 405 repeat the size of the picture and have to change along with it.
    return `<path fill="hsl(${land} 36% ${lightness}%)" d="M0 ${left}C180 ${middle} 300 ${middle} 430 ${top}S640 ${right - 50} 720 ${right}V405H0z"/>`;
  };
  const cloud = () =>
    `<g fill="#fff" opacity=".8" transform="translate(${between(20, 600)} ${between(20, 110)})"><rect width="110" height="26" rx="13"/><circle cx="42" cy="6" r="22"/><circle cx="72" cy="10" r="16"/></g>`;
  // Keeps the disc inside the picture: its centre lies between 336 and 426, and its radius is 132.
  // This number is drawn before those in the template below, so moving the line would change the
  // existing pictures.
  const x = between(240, 330);
  // Later shapes cover earlier ones, hence sky, sun, clouds, the lighter hill, the darker hill,
  // disc and motif. Tripled, the motif is 192 points wide, so its middle lies 96 further on, at x
  // + 96 and 110 + 96 = 206, where the disc is centred.
  return svg(
    width,
    height,
    `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="hsl(${sky} 75% 78%)"/><stop offset="1" stop-color="hsl(${sky + 15} 85% 94%)"/></linearGradient>
    <rect width="${width}" height="${height}" fill="url(#sky)"/>
    <circle cx="${between(60, 660)}" cy="${between(60, 130)}" r="${between(26, 44)}" fill="#FEDB89"/>
    ${cloud()}${cloud()}${hill(270, 72)}${hill(320, 60)}
    <circle cx="${x + 96}" cy="206" r="132" fill="${drawings[motif].colour}"/>
    <g transform="translate(${x} 110) scale(3)">${shapesOf(motif)}</g>`,
  );
}

/**
 * Looks at own keys only, so names that every object inherits, such as "constructor", are not
 * taken for motifs.
 */
export const isMotif = (name: string): name is Motif => Object.hasOwn(drawings, name);
