// Draws texts and text fields in the browser. The browser also measures them for the layout.
import { type MeasureFunction, MeasureMode } from 'yoga-layout/load';
import type { Drawn, Props } from './layout';

export const isField = ({ name }: Drawn) => name.includes('TextInput');
export const isText = (view: Drawn) => view.name === 'RCTText' || isField(view);

export const px = (value: unknown) => (typeof value === 'number' ? `${value}px` : String(value));

/** React Native's colours are numbers: ARGB. */
export function color(value: unknown): string {
  if (typeof value !== 'number') return String(value);
  const digits = (value >>> 0).toString(16).padStart(8, '0');
  return `#${digits.slice(2)}${digits.slice(0, 2)}`;
}

/** A box that is this much narrower than its text, due to rounding, must not break the line. */
const ROUNDING = 0.02;

/** Without its name, Chromium doesn't find the Tamil font for every word. */
const SYSTEM_FONTS = 'sans-serif, "Noto Sans Tamil"';

/** The browser ignores values that it can't parse, such as that of a missing style. */
function applyStyle({ style }: HTMLElement, props: Props) {
  Object.assign(style, {
    color: color(props.color),
    fontSize: px(props.fontSize),
    lineHeight: px(props.lineHeight),
    letterSpacing: px(props.letterSpacing),
    fontWeight: props.fontWeight,
    fontStyle: props.fontStyle,
    textDecoration: props.textDecorationLine,
    textTransform: props.textTransform,
    textAlign: props.textAlign,
  });
  if (props.fontFamily) style.fontFamily = `"${props.fontFamily}", ${SYSTEM_FONTS}`;
}

function fill(element: HTMLElement, views: Drawn[]) {
  for (const { props, children } of views) {
    if (props.text !== undefined) element.append(props.text);
    else {
      const part = document.createElement('span');
      applyStyle(part, props);
      fill(part, children);
      element.append(part);
    }
  }
}

export function textElement({ name, props, children }: Drawn): HTMLElement {
  const element = document.createElement('div');
  element.style.cssText = `font:14px ${SYSTEM_FONTS};color:black;white-space:pre-wrap;overflow-wrap:break-word`;
  // As wide as `measureText` makes it, so that the lines break in the same places.
  element.style.marginRight = px(-ROUNDING);
  applyStyle(element, props);
  if (name === 'RCTText') {
    fill(element, children);
    if (Number(props.numberOfLines) > 0) {
      element.style.cssText += `;display:-webkit-box;-webkit-box-orient:vertical;-webkit-line-clamp:${props.numberOfLines};overflow:hidden`;
    }
  } else {
    element.append(props.text || String(props.placeholder ?? ' '));
    if (!props.text) element.style.color = color(props.placeholderTextColor);
    if (!props.multiline) element.style.whiteSpace = 'pre';
  }
  return element;
}

const measuring = document.createElement('div');
measuring.style.cssText = 'position:absolute;visibility:hidden;left:0;top:0';
document.body.append(measuring);

const ceil = (size: number) => Math.ceil(size * 3 - 0.01) / 3;
const measured = new Map<string, { width: number; height: number }>();

/** Must be called when fonts have been loaded: the measured sizes are outdated then. */
export const measureAnew = () => measured.clear();

/** Measures a text as both systems do: if it needs several lines, it takes the full width that is available. */
export function measureText(view: Drawn): MeasureFunction {
  const element = textElement(view);
  const { outerHTML } = element;
  return (width, mode) => {
    const limit = mode === MeasureMode.Undefined ? Infinity : width;
    const key = `${mode} ${limit} ${outerHTML}`;
    const known = measured.get(key);
    if (known) return known;
    measuring.replaceChildren(element);
    element.style.width = 'max-content';
    const wanted = ceil(element.getBoundingClientRect().width);
    const given = mode === MeasureMode.Exactly ? width : Math.min(wanted, limit);
    element.style.width = px(given + ROUNDING);
    const size = { width: given, height: ceil(element.getBoundingClientRect().height) };
    measured.set(key, size);
    return size;
  };
}
