// Draws laid-out views in the browser. Fonts, shadows and native controls are the browser's, or only hinted at.
import lottie from 'lottie-web/build/player/lottie_svg';
import { isDetached } from '../system/views';
import type { Box, Drawn, Props } from './layout';
import { color, isText, px, textElement } from './texts';

const BLACK = 0xff000000;
const SIDES = ['Top', 'Right', 'Bottom', 'Left'];
const CORNERS = ['TopLeft', 'TopRight', 'BottomRight', 'BottomLeft'];

function image({ source, resizeMode, tintColor }: Props): HTMLElement {
  const element = document.createElement('img');
  const fit = resizeMode === 'stretch' ? 'fill' : String(resizeMode ?? 'cover');
  element.alt = '';
  element.src = source?.[0]?.uri?.replace('file://', '/file/') ?? '';
  element.style.cssText = `display:block;width:100%;height:100%;object-fit:${fit}`;
  if (tintColor) {
    const mask = `url("${element.src}") center / ${fit === 'fill' ? '100% 100%' : fit} no-repeat`;
    Object.assign(element.style, { objectPosition: '-9999px', background: color(tintColor), mask });
  }
  return element;
}

/** Converts a drawing. Its elements and attributes are the same as the browser's, except for the colours. */
function svg({ name, props, children }: Drawn): Element {
  const kind = name.replace(/^RNSVG(SvgView.*)?/, '').toLowerCase() || 'svg';
  const element = document.createElementNS('http://www.w3.org/2000/svg', kind === 'group' ? 'g' : kind);
  for (const [key, value] of Object.entries({ fill: 'none', display: 'block', ...props })) {
    const isBrush = typeof value === 'object' && value !== null && 'payload' in value;
    const attribute = key.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
    element.setAttribute(attribute, isBrush ? color(value.payload) : String(value ?? 'none'));
  }
  if (props.vbWidth) element.setAttribute('viewBox', `0 0 ${props.vbWidth} ${props.vbHeight}`);
  if (props.matrix) element.setAttribute('transform', `matrix(${props.matrix})`);
  element.append(...children.map(svg));
  return element;
}

function animation(source: string): HTMLElement {
  const container = document.createElement('div');
  container.style.height = '100%';
  const player = lottie.loadAnimation({ container, autoplay: false, animationData: JSON.parse(source) });
  player.goToAndStop(player.totalFrames - 1, true);
  return container;
}

/** Views that only a phone can show. A grey box with the view's name stands for them. */
const isNative = ({ name }: Drawn) => /WebView|ExpoCamera|Picker|Pdf|Switch|Progress|Indicator/.test(name);

/** The view's own content, without its children. */
function content(view: Drawn): (Element | string)[] {
  const { name, props } = view;
  if (isText(view)) return [textElement(view)];
  if (name === 'RCTImageView') return [image(props)];
  if (name.startsWith('RNSVG')) return [svg(view)];
  if (props.sourceJson) return [animation(props.sourceJson)];
  return isNative(view) ? [name] : [];
}

function background(view: Drawn): string {
  const { name, props } = view;
  if (!name.endsWith('LinearGradient')) return isNative(view) ? '#ddd' : color(props.backgroundColor);
  const { colors = [], startPoint: [x0, y0] = [0.5, 0], endPoint: [x1, y1] = [0.5, 1] } = props;
  return `linear-gradient(${Math.atan2(x1 - x0, y0 - y1)}rad, ${colors.map(color)})`;
}

function transform(steps: Props['transform']): string {
  const entries = (steps ?? []).flatMap((step) => Object.entries(step));
  return entries.map(([name, value]) => `${name}(${name.startsWith('translate') ? px(value) : value})`).join(' ');
}

/**
 * Whether a view has a layer of its own. React Native flattens all others into their parents, so that the `zIndex` of
 * their children counts there.
 */
const isLayer = ({ name, props }: Drawn) =>
  name !== 'RCTView' ||
  props.collapsable === false ||
  props.overflow === 'hidden' ||
  props.pointerEvents === 'none' ||
  Boolean(props.accessible || props.nativeID || props.zIndex || props.elevation);

/** The drawn boxes by their elements. */
export type Shown = Map<HTMLElement, Box>;

export function draw(box: Box, parent: HTMLElement, shown: Shown): void {
  const { view, frame, border, padding, parent: outer } = box;
  const { props } = view;
  if (props.display === 'none' || isDetached(view)) return;
  const element = document.createElement('div');
  Object.assign(element.style, {
    position: 'absolute',
    boxSizing: 'border-box',
    // CSS measures from the inner edge of the parent's border.
    left: px(frame.pageX - (outer ? outer.frame.pageX + outer.border.left : 0)),
    top: px(frame.pageY - (outer ? outer.frame.pageY + outer.border.top : 0)),
    width: px(frame.width),
    height: px(frame.height),
    overflow: /hidden|scroll/.test(String(props.overflow)) ? 'hidden' : 'visible',
    // On Android, views with a higher elevation are drawn later.
    zIndex: isLayer(view) ? Number(props.zIndex ?? 0) + Number(props.elevation ?? 0) : 'auto',
    opacity: props.opacity,
    transform: transform(props.transform),
    transformOrigin: props.transformOrigin?.map(px).join(' '),
    background: background(view),
    padding: Object.values(padding).map(px).join(' '),
    // A field with a single line has its text in the middle.
    alignContent: view.name === 'RCTText' || props.multiline ? 'start' : 'center',
    borderStyle: props.borderStyle ?? 'solid',
    borderWidth: Object.values(border).map(px).join(' '),
    borderColor: SIDES.map((it) => color(props[`border${it}Color`] ?? props.borderColor ?? BLACK)).join(' '),
    borderRadius: CORNERS.map((it) => px(props[`border${it}Radius`] ?? props.borderRadius ?? 0)).join(' '),
    boxShadow: props.boxShadow
      ?.map((it) => `${px(it.offsetX)} ${px(it.offsetY)} ${px(it.blurRadius ?? 0)} ${color(it.color)}`)
      .join(),
  });
  shown.set(element, box);
  element.append(...content(view));
  parent.append(element);
  for (const child of box.children) draw(child, element, shown);
}
