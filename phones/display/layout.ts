// Computes where a phone places the app's views, with Yoga, React Native's own layout engine.
import * as Yoga from 'yoga-layout/load';
import type { Screen } from '../system/device';
import type { Frame, Offset } from '../system/views';
import { isText, measureText } from './texts';

type Sides = Screen['insets'];

/** The view's styles and other properties. Only those that are read here have a type. */
export interface Props {
  [name: string]: unknown;
  text?: string;
  source?: { uri?: string }[];
  sourceJson?: string;
  edges?: { top?: string; bottom?: string };
  transform?: Record<string, unknown>[];
  transformOrigin?: (number | string)[];
  boxShadow?: { offsetX: number; offsetY: number; blurRadius?: number; color?: number }[];
  colors?: number[];
  startPoint?: [number, number];
  endPoint?: [number, number];
}

/** A view as React has rendered it, before the layout. */
export interface Drawn {
  tag: number;
  name: string;
  props: Props;
  children: Drawn[];
}

/** How far views are scrolled, by tag. */
export type Scrolled = Record<number, Offset>;

/** A view with its position and size. */
export interface Box {
  view: Drawn;
  frame: Frame;
  parent?: Box;
  children: Box[];
  border: Sides;
  padding: Sides;
}

const { Align, Edge } = Yoga;
const yoga = await Yoga.loadYoga();
const config = yoga.Config.create();
config.setPointScaleFactor(3);
config.setErrata(Yoga.Errata.All);

const isLength = (value: unknown): value is number | `${number}%` =>
  typeof value === 'number' || (typeof value === 'string' && value.endsWith('%'));

/** Translates a keyword of a style, such as "flex-start", to the value in Yoga's enumeration. */
function choose<T extends number>(words: Record<string, string | T>, word: unknown, set: (value: T) => void) {
  const wanted = String(word).replaceAll('-', '').toLowerCase();
  const [, value] = Object.entries(words).find(([name]) => name.toLowerCase() === wanted) ?? [];
  if (typeof value === 'number') set(value);
}

const LENGTHS = ['Width', 'Height', 'MinWidth', 'MinHeight', 'MaxWidth', 'MaxHeight', 'FlexBasis'] as const;
const SHARES = ['Flex', 'FlexGrow', 'FlexShrink', 'AspectRatio'] as const;
const EDGES = ['Left', 'Top', 'Right', 'Bottom', 'Start', 'End', 'Horizontal', 'Vertical', 'All'] as const;

function style(node: Yoga.Node, { props }: Drawn, { insets }: Screen) {
  const own = (key: string) => props[key.charAt(0).toLowerCase() + key.slice(1)];
  for (const key of LENGTHS) {
    const value = own(key);
    if (isLength(value)) node[`set${key}` as const](value);
  }
  for (const key of SHARES) {
    const value = own(key);
    if (typeof value === 'number') node[`set${key}` as const](value);
  }
  for (const edge of EDGES) {
    const suffix = edge === 'All' ? '' : edge;
    const [margin, padding, border, place] = [
      props[`margin${suffix}`],
      props[`padding${suffix}`],
      props[`border${suffix}Width`],
      own(edge),
    ];
    if (margin === 'auto' || isLength(margin)) node.setMargin(Edge[edge], margin);
    if (isLength(padding)) node.setPadding(Edge[edge], padding);
    if (typeof border === 'number') node.setBorder(Edge[edge], border);
    if (isLength(place)) node.setPosition(Edge[edge], place);
  }
  if (isLength(props.gap)) node.setGap(Yoga.Gutter.All, props.gap);
  if (isLength(props.rowGap)) node.setGap(Yoga.Gutter.Row, props.rowGap);
  if (isLength(props.columnGap)) node.setGap(Yoga.Gutter.Column, props.columnGap);
  choose(Align, props.alignItems, (it) => node.setAlignItems(it));
  choose(Align, props.alignSelf, (it) => node.setAlignSelf(it));
  choose(Yoga.Justify, props.justifyContent, (it) => node.setJustifyContent(it));
  choose(Yoga.FlexDirection, props.flexDirection, (it) => node.setFlexDirection(it));
  choose(Yoga.Wrap, props.flexWrap, (it) => node.setFlexWrap(it));
  choose(Yoga.Display, props.display, (it) => node.setDisplay(it));
  choose(Yoga.Overflow, props.overflow, (it) => node.setOverflow(it));
  choose(Yoga.PositionType, props.position, (it) => node.setPositionType(it));
  if (props.edges?.top === 'additive') node.setPadding(Edge.Top, insets.top);
  if (props.edges?.bottom === 'additive') node.setPadding(Edge.Bottom, insets.bottom);
}

interface Tree {
  view: Drawn;
  node: Yoga.Node;
  children: Tree[];
}

/**
 * Builds a view's layout tree. Modals go to `windows`: they cover everything else, wherever they are in the tree.
 */
function build(view: Drawn, screen: Screen, windows: Tree[]): Tree {
  const node = yoga.Node.create(config);
  style(node, view, screen);
  const tree: Tree = { view, node, children: [] };
  if (isText(view)) node.setMeasureFunc(measureText(view));
  // The children of texts and drawings have no layout of their own.
  for (const child of isText(view) || view.name.startsWith('RNSVG') ? [] : view.children) {
    const inner = build(child, screen, windows);
    if (child.name === 'RCTModalHostView') windows.push(inner);
    else {
      node.insertChild(inner.node, tree.children.length);
      tree.children.push(inner);
    }
  }
  return tree;
}

const sides = (size: (edge: Yoga.Edge) => number): Sides => ({
  top: size(Edge.Top),
  right: size(Edge.Right),
  bottom: size(Edge.Bottom),
  left: size(Edge.Left),
});

function place({ view, node, children }: Tree, scrolled: Scrolled, parent?: Box): Box {
  const { left: x, top: y, width, height } = node.getComputedLayout();
  const outer = parent?.frame;
  const by = parent && scrolled[parent.view.tag];
  const pageX = (outer?.pageX ?? 0) + x - (by?.x ?? 0);
  const pageY = (outer?.pageY ?? 0) + y - (by?.y ?? 0);
  const box: Box = {
    view,
    frame: { x, y, width, height, pageX, pageY },
    parent,
    children: [],
    border: sides((edge) => node.getComputedBorder(edge)),
    padding: sides((edge) => node.getComputedPadding(edge)),
  };
  box.children = children.map((child) => place(child, scrolled, box));
  return box;
}

/** Lays out the app's window and those of its modals, from back to front. */
export function layOut(views: Drawn[], screen: Screen, scrolled: Scrolled): Box[] {
  const modals: Tree[] = [];
  const roots = views.map((view) => build(view, screen, modals));
  return [...roots, ...modals].map((tree) => {
    tree.node.setPositionType(Yoga.PositionType.Relative);
    tree.node.setWidth(screen.width);
    tree.node.setHeight(screen.height);
    tree.node.calculateLayout(screen.width, screen.height, Yoga.Direction.LTR);
    const box = place(tree, scrolled);
    tree.node.freeRecursive();
    return box;
  });
}
