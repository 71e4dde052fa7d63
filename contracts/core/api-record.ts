import type { Class } from './fields';

/** Stored records are redrawn only if reducers copy them instead of changing them in place; this mark asks for it. */
export const DRAFTABLE: unique symbol = Symbol.for('immer-draftable');

/** Copies own members, declared or not. A received `__proto__` would replace the record's class. */
export function copyMembers<T extends object>(target: T, source: object | null | undefined): T {
  if (!source) return target;
  for (const [key, value] of Object.entries(source)) {
    if (key !== '__proto__') Reflect.set(target, key, value);
  }
  return target;
}

/**
 * The base of every contract record. It copies what it is given, and neither checks nor converts. Fields of records have
 * no initial value: a class with defaults hands them to `super` together with the given members.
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

/** `class B extends extending(A)<B>`: a record that derives from another one and takes its own members too. */
export function extending<B extends object>(base: Class<B>): new <Self extends B>(plain?: Partial<Self>) => B {
  return base as new <Self extends B>(
    plain?: Partial<Self>,
  ) => B;
}
