type Handle = object;

export interface View {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  children: View[];
  handle: Handle;
}

/** A view in its place on the screen. */
export interface Placed extends View {
  parent?: Placed;
}

export type ViewEvent = Record<string, unknown>;

/** Every view is as large as the window: nothing here lays views out. */
export const WINDOW = { width: 393, height: 852 };
const PLACE = [0, 0, WINDOW.width, WINDOW.height] as const;
const INSETS = { top: 48, right: 0, bottom: 24, left: 0 };
const layout = { x: 0, y: 0, ...WINDOW };

type Measured = (...sizes: number[]) => void;

/** React Native's side of the views: it keeps the tree that React draws, and brings events to it. */
export class Views {
  private root: View[] = [];
  private handleEvent: (handle: Handle, type: string, event: ViewEvent) => void = () => {};
  private readonly laidOut = new Set<number>();

  constructor(
    private readonly enter: (run: () => unknown) => void,
    /** What the app tells a view to do: inject a script into a page, say. */
    private readonly onCommand: (view: View, name: string, values: unknown[]) => void,
    private readonly onDrawn: () => void,
  ) {}

  send(view: View, type: string, event: ViewEvent = {}): void {
    // A view that has been drawn again keeps its handle.
    this.enter(() => this.handleEvent(view.handle, type, { target: view.tag, ...event }));
  }

  /** From the back to the front, parents before their children. */
  all(): Placed[] {
    const found: Placed[] = [];
    const visit = (view: View, parent?: Placed) => {
      const placed = { ...view, parent };
      found.push(placed);
      for (const child of view.children) visit(child, placed);
    };
    for (const view of this.root) visit(view);
    return found;
  }

  private complete(views: View[]): void {
    this.root = views;
    for (const view of this.all()) {
      if (this.laidOut.has(view.tag)) continue;
      this.laidOut.add(view.tag);
      if (view.name === 'RNCSafeAreaProvider') {
        setTimeout(() => this.send(view, 'topInsetsChange', { insets: INSETS, frame: layout }));
      }
      if (view.props.onLayout) setTimeout(() => this.send(view, 'topLayout', { layout }));
    }
    this.onDrawn();
  }

  /** `nativeFabricUIManager` */
  readonly manager = {
    createNode: (tag: number, name: string, _root: number, props: object, handle: Handle): View => ({
      tag,
      name,
      props: { ...props },
      children: [],
      handle,
    }),
    cloneNode: (view: View): View => ({ ...view, children: [...view.children] }),
    cloneNodeWithNewChildren: (view: View, children: View[] = []): View => ({ ...view, children: [...children] }),
    cloneNodeWithNewProps: (view: View, props: object): View => ({ ...view, props: { ...view.props, ...props } }),
    cloneNodeWithNewChildrenAndProps(view: View, ...rest: [View[], object] | [object]): View {
      const [children, props] = rest.length === 2 ? rest : [[], rest[0]];
      return { ...view, children: [...children], props: { ...view.props, ...props } };
    },
    createChildSet: (): View[] => [],
    appendChild(parent: View, child: View) {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (views: View[], child: View) => void views.push(child),
    completeRoot: (_root: number, views: View[]) => this.complete(views),
    registerEventHandler: (handler: typeof this.handleEvent) => {
      this.handleEvent = handler;
    },
    dispatchCommand: (view: View, name: string, values: unknown[]) => {
      // Animations are over as soon as they begin.
      if (view.name === 'LottieAnimationView' && name === 'play' && !view.props.loop) {
        setTimeout(() => this.send(view, 'topAnimationFinish', { isCancelled: false }));
      }
      this.onCommand(view, name, values);
    },
    measure: (_view: View, tell: Measured) => tell(...PLACE, 0, 0),
    measureInWindow: (_view: View, tell: Measured) => tell(...PLACE),
    measureLayout: (_view: View, _other: View, _fail: () => void, tell: Measured) => tell(...PLACE),
    getBoundingClientRect: () => [...PLACE],
    findShadowNodeByTag_DEPRECATED: (tag: number) => this.all().find((view) => view.tag === tag) ?? null,
    compareDocumentPosition: () => 0,
    configureNextLayoutAnimation: () => {},
    sendAccessibilityEvent: () => {},
    setNativeProps: () => {},
    setIsJSResponder: () => {},
    unstable_DefaultEventPriority: 16,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 32,
    unstable_getCurrentEventPriority: () => 16,
  };

  /** `NativeDOMCxx`: the same for references to views. */
  readonly elements = {
    linkRootNode: () => ({}),
    getParentNode: () => null,
    getChildNodes: () => [],
    isConnected: () => true,
    measure: this.manager.measure,
    measureInWindow: this.manager.measureInWindow,
    measureLayout: this.manager.measureLayout,
    getBoundingClientRect: () => [...PLACE],
    setNativeProps: () => {},
  };
}
