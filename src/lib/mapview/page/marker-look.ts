/*
 * Draws pins, the user's dot and the circles of groups on a canvas. Each shape is described around
 * the origin, and atPoint moves that origin to the marker's place on the screen and restores the
 * context afterwards, so the drawing functions may change the transform and the colours freely.
 * For a pin, the type is first reduced to its singular form, which then selects a colour and an
 * icon.
 */
import { Colors } from '@/shared/widgets/app-colors';
import type { LocationType } from '../map-marker';
import type { Point } from './geometry';

const PRIMARY = '#1C76D5';
const DARK = '#4B539F';
const RED = '#C62828';
/** Institutions have the same colours as their labels in lists. */
const { HEALTHCARE, EDUCATION, OTHERS } = Colors.CRAI.LEGEND_ICONS;

/** The white icons on the pins, as SVG paths in a square of 24 by 24. */
const glyphs = {
  dot: 'M12 7a5 5 0 1 0 0 10 5 5 0 0 0 0-10z',
  heart: 'M12 20C5 15 3 11.500 3 8.500A4.500 4.500 0 0 1 12 7a4.500 4.500 0 0 1 9 1.500c0 3-2 6.500-9 11.500z',
  flag: 'M6 3h2v2h11l-3 4 3 4H8v8H6z',
  cross: 'M9.500 4h5v5.500H20v5h-5.500V20h-5v-5.500H4v-5h5.500z',
  blocks: 'M8 3h8v8H8zM3 13h8v8H3zM13 13h8v8h-8z',
  pencil: 'M16 3l5 5L8.500 20.500 3 21l.500-5.500z',
  sprout: 'M11 21v-7C6 14 3 11 3 6c5 0 8 2 9 6 .500-3.500 3.500-6 9-6 0 5-3 8-8 8v7z',
  star: 'M12 2l3 6.600 7 .800-5.200 4.800 1.500 7.100L12 17.700l-6.300 3.600 1.500-7.100L2 9.400l7-.800z',
  wheel: 'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18zm0 4a5 5 0 1 1 0 10 5 5 0 0 1 0-10zm0 3a2 2 0 1 0 0 4 2 2 0 0 0 0-4z',
  capsule: 'M14 3a5 5 0 0 1 7 7l-4.200 4.200-7-7zM8.400 8.600l7 7L11 20a5 5 0 0 1-7-7z',
  glasses:
    'M6.500 8a4.500 4.500 0 1 0 4.400 5.500h2.200A4.500 4.500 0 1 0 17.500 8c-2 0-3.800 1.300-4.400 3.200h-2.200A4.600 4.600 0 0 0 6.500 8zm0 2.400a2.100 2.100 0 1 1 0 4.200 2.100 2.100 0 0 1 0-4.200zm11 0a2.100 2.100 0 1 1 0 4.200 2.100 2.100 0 0 1 0-4.200z',
  shield: 'M12 2l8 3v6c0 5-3.200 9-8 11-4.800-2-8-6-8-11V5z',
};

interface Look {
  colour: string;
  glyph: string;
}

const looks: Record<string, Look> = {
  default: { colour: PRIMARY, glyph: glyphs.dot },
  selected: { colour: PRIMARY, glyph: glyphs.heart },
  query: { colour: DARK, glyph: glyphs.flag },
  focused: { colour: RED, glyph: glyphs.dot },
  'healthcare-institution': { colour: HEALTHCARE, glyph: glyphs.cross },
  'childcare-centre': { colour: EDUCATION, glyph: glyphs.blocks },
  kindergarten: { colour: EDUCATION, glyph: glyphs.pencil },
  'early-intervention-centre': { colour: EDUCATION, glyph: glyphs.sprout },
  'special-education-centre': { colour: EDUCATION, glyph: glyphs.star },
  'assistive-technology-device-provider': { colour: OTHERS, glyph: glyphs.wheel },
  pharmacy: { colour: HEALTHCARE, glyph: glyphs.capsule },
  'optical-shop': { colour: HEALTHCARE, glyph: glyphs.glasses },
  insurance: { colour: OTHERS, glyph: glyphs.shield },
};

/** The part of a type that stands for several results. */
const SEVERAL = /^multiple$|^multiple-|-multi$/;
/**
 * Both 'multiple-pharmacy' and 'pharmacy-multi' become 'pharmacy'. Nothing would remain of
 * 'multiple' alone, so it is mapped to 'default'.
 */
const singular = (type: string) => (type === 'multiple' ? 'default' : type.replace(SEVERAL, ''));

const PIN = new Path2D('M0 0C-3.500-8-13-14-13-24A13 13 0 1 1 13-24C13-14 3.500-8 0 0z');
/**
 * The centre of the head lies 24 above the tip, which is at the origin. Both numbers repeat the
 * arc in PIN and have to change with it; taps on the map are measured from this centre too.
 */
export const PIN_HEAD = { height: 24, radius: 13 };

function drawPinShape(context: CanvasRenderingContext2D, colour: string) {
  context.fillStyle = colour;
  context.strokeStyle = '#FFFFFF';
  context.lineWidth = 1.5;
  context.fill(PIN);
  context.stroke(PIN);
}

function drawShadow(context: CanvasRenderingContext2D) {
  context.fillStyle = '#28282833';
  context.beginPath();
  context.ellipse(0, 0, 6, 2.5, 0, 0, 2 * Math.PI);
  context.fill();
}

/**
 * Each path is parsed once, and found again by its text.
 */
const glyphPaths = new Map(Object.values(glyphs).map((glyph) => [glyph, new Path2D(glyph)]));

function drawPin(context: CanvasRenderingContext2D, type: LocationType) {
  const { colour, glyph } = looks[singular(type)] ?? { colour: PRIMARY, glyph: glyphs.dot };
  // Scaling around the origin keeps the tip on the marked point.
  if (type === 'focused') context.scale(1.35, 1.35);
  drawShadow(context);
  // A pin for several results has a paler second one behind it, which is drawn first and shifted
  // by 5 to the right. save and restore keep the shift and the opacity from the front pin.
  if (SEVERAL.test(type)) {
    context.save();
    context.translate(5, -1);
    context.globalAlpha = 0.55;
    drawPinShape(context, colour);
    context.restore();
  }
  drawPinShape(context, colour);
  // The icon's square of 24 shrinks to 16, so a corner at (-8, -32) puts its middle at (0, -24),
  // the centre of the head.
  context.translate(-8, -PIN_HEAD.height - 8);
  context.scale(2 / 3, 2 / 3);
  context.fillStyle = '#FFFFFF';
  // The even-odd rule leaves gaps between nested outlines, such as the one between the wheel's rim
  // and its hub.
  context.fill(glyphPaths.get(glyph) ?? PIN, 'evenodd');
}

function drawUser(context: CanvasRenderingContext2D) {
  // The largest circle comes first, since each one covers the middle of the one before.
  for (const [radius, colour] of [
    [22, '#1C76D526'],
    [9, '#FFFFFF'],
    [6.5, PRIMARY],
  ] as const) {
    context.fillStyle = colour;
    context.beginPath();
    context.arc(0, 0, radius, 0, 2 * Math.PI);
    context.fill();
  }
}

const atPoint = (context: CanvasRenderingContext2D, { x, y }: Point, draw: () => void) => {
  context.save();
  context.translate(x, y);
  draw();
  context.restore();
};

/** Draws a marker. The tip of its pin is at the given point. */
export const drawMarker = (context: CanvasRenderingContext2D, type: LocationType = 'default', at: Point): void =>
  atPoint(context, at, () => (type === 'user' ? drawUser(context) : drawPin(context, type)));

/**
 * Grows by 1.5 with each doubling: 2 results give 13.5 and 8 give 16.5. From 41 on, it stays at
 * 20.
 */
export const clusterRadius = (count: number): number => Math.min(20, 12 + 1.5 * Math.log2(count));

export function drawCluster(context: CanvasRenderingContext2D, count: number, at: Point): void {
  const radius = clusterRadius(count);
  atPoint(context, at, () => {
    for (const [size, colour] of [
      [radius + 3, '#1C76D540'],
      [radius, '#FFFFFF'],
      [radius - 2, PRIMARY],
    ] as const) {
      context.fillStyle = colour;
      context.beginPath();
      context.arc(0, 0, size, 0, 2 * Math.PI);
      context.fill();
    }
    context.fillStyle = '#FFFFFF';
    context.font = "600 12px 'Open Sans', system-ui, sans-serif";
    context.textAlign = 'center';
    context.textBaseline = 'middle';
    context.fillText(String(count), 0, 0.5);
  });
}
