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

/** An operation's descriptor in the newer style: one instance of a subclass, checked as soon as it is defined. */
export abstract class ServiceApi {
  abstract readonly method: HttpMethod;
  /** The path inside the service. */
  abstract readonly internalPath: string;
  /** The path called through the product backend. */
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

type Route = string | ((...args: never[]) => string);

/** What names the path of an operation, in all its variants. Of several versions the caller hands over the chosen one. */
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

/** The path to call. Arguments pass unchanged: the route functions encode them, and once is enough. */
export function requestPath<const D extends RouteDescriptor>(descriptor: D, ...args: RouteArguments<D>): string {
  if ('path' in descriptor) return descriptor.path;
  const { route, basePath = '' } = 'USER' in descriptor ? { route: descriptor.USER.route } : descriptor;
  const path = typeof route === 'function' ? route(...(args as never[])) : route;
  return basePath ? `${basePath.replace(/\/$/, '')}/${path.replace(/^\//, '')}` : path;
}
