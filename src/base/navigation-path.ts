/** What a nested navigator is told: its screen, with that screen's parameters or a further step down. */
export interface NestedScreen {
  screen?: string;
  params?: object;
  initial?: boolean;
}

/** The road from the root stack to a screen: a root route, and what it is opened with. */
export type NavigationPath = readonly [route: string, nested?: NestedScreen | object];

/** Copies the whole way down, so that the table's own entries stay as they are. */
function withInnermostParams(descriptor: NestedScreen, params: object | undefined): NestedScreen {
  return { ...descriptor, params: descriptor.params ? withInnermostParams(descriptor.params, params) : params };
}

/** A new path that carries `params` as the parameters of its innermost screen. */
export const addParamsToParam = (params: object | undefined, [route, nested]: NavigationPath): NavigationPath => [
  route,
  nested ? withInnermostParams(nested, params) : params,
];

/** A new path that ends one level deeper, at `screen`. */
export function addRouteToParam(screen: string, path?: NavigationPath): NavigationPath {
  return path ? addParamsToParam({ screen }, path) : [screen];
}

/** Writes `options` beside the innermost `screen` of a path made by the functions above. */
export function addOptionsToParams(options: Pick<NestedScreen, 'initial'>, [, nested]: NavigationPath): void {
  let target: NestedScreen | undefined = nested;
  while (target) {
    const next: NestedScreen | undefined = target.params;
    if (!next?.screen) break;
    target = next;
  }
  if (target) Object.assign(target, options);
}
