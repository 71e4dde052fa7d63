/** Parameters of a nested navigator: the screen to open, and its parameters or the next nested screen. */
export interface NestedScreen {
  screen?: string;
  params?: object;
  initial?: boolean;
}

/** The path from the root stack to a screen: a route of the root stack, and the parameters that lead on from there. */
export type NavigationPath = readonly [route: string, nested?: NestedScreen | object];

/** Copies every level, so that the route table's own entries never change. */
function withInnermostParams(descriptor: NestedScreen, params: object | undefined): NestedScreen {
  return { ...descriptor, params: descriptor.params ? withInnermostParams(descriptor.params, params) : params };
}

/** Returns a new path with `params` as the parameters of its innermost screen. */
export const addParamsToParam = (params: object | undefined, [route, nested]: NavigationPath): NavigationPath => [
  route,
  nested ? withInnermostParams(nested, params) : params,
];

/** A new path that ends one level deeper, at `screen`. */
export function addRouteToParam(screen: string, path?: NavigationPath): NavigationPath {
  return path ? addParamsToParam({ screen }, path) : [screen];
}

/** Adds `options` to the innermost screen. Changes the path itself, so it must come from one of the functions above. */
export function addOptionsToParams(options: Pick<NestedScreen, 'initial'>, [, nested]: NavigationPath): void {
  let target: NestedScreen | undefined = nested;
  while (target) {
    const next: NestedScreen | undefined = target.params;
    if (!next?.screen) break;
    target = next;
  }
  if (target) Object.assign(target, options);
}
