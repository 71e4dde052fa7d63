import type { Class } from './fields';

/**
 * Marks records for Immer, so that reducers copy a record instead of changing it in place. Otherwise components
 * wouldn't notice the change.
 */
export const DRAFTABLE: unique symbol = Symbol.for('immer-draftable');

/** Copies all own members, declared or not, except `__proto__`: a received one would replace the record's class. */
export function copyMembers<T extends object>(target: T, source: object | null | undefined): T {
  if (!source) return target;
  for (const [key, value] of Object.entries(source)) {
    if (key !== '__proto__') Reflect.set(target, key, value);
  }
  return target;
}

/**
 * Base class of all records. The constructor copies the given members, without validation or conversion. Fields of
 * records must not have initial values: a class with defaults passes them to `super`, together with the given members.
 */
export class ApiRecord<Self> {
  static readonly [DRAFTABLE] = true;

  constructor(plain?: Partial<Self>) {
    copyMembers(this, plain);
  }
}

export class ServiceRequestHeadersApiDomain<Self> extends ApiRecord<Self> {}
export class ServiceRequestQueriesApiDomain<Self> extends ApiRecord<Self> {}
export class ServiceRequestBodyApiDomain<Self> extends ApiRecord<Self> {}
export class ServiceResponseHeadersApiDomain<Self> extends ApiRecord<Self> {}
export class ServiceResponseBodyApiDomain<Self> extends ApiRecord<Self> {}

/** Lets a record extend another one: `class B extends extending(A)<B>`. Its constructor takes the members of both. */
export function extending<B extends object>(base: Class<B>): new <Self extends B>(plain?: Partial<Self>) => B {
  return base as new <Self extends B>(
    plain?: Partial<Self>,
  ) => B;
}
