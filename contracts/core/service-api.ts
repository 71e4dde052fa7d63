export const HttpMethod = {
  CONNECT: 'CONNECT',
  DELETE: 'DELETE',
  GET: 'GET',
  HEAD: 'HEAD',
  OPTIONS: 'OPTIONS',
  PATCH: 'PATCH',
  POST: 'POST',
  PUT: 'PUT',
  TRACE: 'TRACE',
  ALL: ['CONNECT', 'DELETE', 'GET', 'HEAD', 'OPTIONS', 'PATCH', 'POST', 'PUT', 'TRACE'],
  COMMON: ['HEAD', 'GET', 'POST', 'PUT', 'PATCH', 'DELETE'],
} as const;
export type HttpMethod = (typeof HttpMethod.ALL)[number];

/**
 * Base class for the newer style of descriptors. Each operation has a subclass with one instance, which `checkedApi`
 * checks right after its creation.
 */
export abstract class ServiceApi {
  abstract readonly method: HttpMethod;
  /** Path within the service. */
  abstract readonly internalPath: string;
  /** Path through the product's backend, which clients call. */
  abstract readonly path: string;
  readonly requestContentType?: string;

  assertValidations(): void {
    if (!this.internalPath.startsWith('/')) throw new Error('internalPath must begin with "/"');
    if (!this.path.startsWith('/')) throw new Error('path must begin with "/"');
    if (!this.path.includes(this.internalPath)) throw new Error('path must contain internalPath');
    if (this.method === HttpMethod.POST && !this.requestContentType) {
      throw new Error('POST method must have a requestContentType');
    }
  }
}

/** Throws if the descriptor has errors. Otherwise, returns it as read-only. */
export function checkedApi<A extends ServiceApi>(api: A): Readonly<A> {
  api.assertValidations();
  return Object.freeze(api);
}

type Route = string | ((...args: never[]) => string);

/** All kinds of descriptors with a path. If there are several versions, callers pass the chosen one as `route`. */
export type RouteDescriptor =
  | { readonly route: Route; readonly basePath?: string }
  | { readonly path: string }
  | { readonly USER: { readonly route: Route } };

type RouteOf<D> = D extends { readonly USER: { readonly route: infer R } }
  ? R
  : D extends { readonly route: infer R }
    ? R
    : string;
export type RouteArguments<D> = RouteOf<D> extends (...args: infer A) => string ? A : [];

/** Returns the path to call. Pass unencoded arguments, because the route functions encode them. */
export function requestPath<const D extends RouteDescriptor>(descriptor: D, ...args: RouteArguments<D>): string {
  if ('path' in descriptor) return descriptor.path;
  const { route, basePath = '' } = 'USER' in descriptor ? { route: descriptor.USER.route } : descriptor;
  const path = typeof route === 'function' ? route(...(args as never[])) : route;
  return basePath ? `${basePath.replace(/\/$/, '')}/${path.replace(/^\//, '')}` : path;
}
