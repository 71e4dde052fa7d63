import type { FieldRule, SkipRule } from './validation';

/** An object as it travels: members by name, no class. */
export type Plain = Record<string, unknown>;

export type Class<T extends object = object> = new (plain?: never) => T;

/** Fits only members that may hold a `V`, so that a rule on the wrong member is a compile error. */
export type FieldDecorator<V> = <K extends string>(target: { readonly [P in K]?: V | null }, key: K) => void;

/** To the wire, from the wire, or a copy. */
export type ConversionKind = 'toPlain' | 'toClass' | 'toCopy';

export interface PropertyTransform<V = unknown> {
  (property: { value: unknown; key: string; obj: object; type: ConversionKind }): unknown;
  /** Never set: it carries the type of the members that the transform is made for. */
  readonly holds?: V;
}

/** What the decorators of one field have said. */
export interface Field {
  pickType?: (value: Plain, owner: Plain) => Class;
  transform?: PropertyTransform;
  /** A missing list is read as an empty one. */
  isList?: boolean;
  rules: FieldRule[];
  skips: SkipRule[];
}

export interface Schema {
  readonly fields: ReadonlyMap<string, Field>;
  /** Wire name to method name. */
  readonly computed: ReadonlyMap<string, string>;
  /** The names of the lists among the fields. */
  readonly lists: readonly string[];
}

const declared = new WeakMap<object, { fields: Map<string, Field>; computed: Map<string, string> }>();
const merged = new WeakMap<object, Schema>();

const empty: Schema = { fields: new Map(), computed: new Map(), lists: [] };

function declaredOn(prototype: object) {
  let own = declared.get(prototype);
  if (!own) {
    own = { fields: new Map(), computed: new Map() };
    declared.set(prototype, own);
  }
  return own;
}

/**
 * The descriptor keeps the data: without it one compiler defines the decorated field anew after the base constructor
 * has copied the record, and the copied value is gone.
 */
const writableMember = { configurable: true, writable: true, value: undefined };

export function fieldDecorator<V>(describe: (field: Field) => void): FieldDecorator<V> {
  return (target, key) => {
    const { fields } = declaredOn(target);
    let field = fields.get(key);
    if (!field) {
      field = { rules: [], skips: [] };
      fields.set(key, field);
    }
    describe(field);
    return writableMember;
  };
}

export function addComputedMember(prototype: object, name: string, method: string): void {
  declaredOn(prototype).computed.set(name, method);
}

/** A subclass that declares a field again replaces its conversion and its rules of the same name; the others stay. */
function mergeField(inherited: Field | undefined, own: Field): Field {
  if (!inherited) return own;
  const names = new Set([...own.rules, ...own.skips].map((rule) => rule.name));
  const stays = (rule: { name: string }) => !names.has(rule.name);
  return {
    pickType: own.pickType ?? inherited.pickType,
    transform: own.transform ?? inherited.transform,
    isList: own.isList ?? inherited.isList,
    rules: [...inherited.rules.filter(stays), ...own.rules],
    skips: [...inherited.skips.filter(stays), ...own.skips],
  };
}

/** The fields of a class with those that it inherits; worked out at the first use, when all decorators have run. */
export function schemaOf(prototype: object | null): Schema {
  if (!prototype || prototype === Object.prototype) return empty;
  const known = merged.get(prototype);
  if (known) return known;
  const inherited = schemaOf(Object.getPrototypeOf(prototype));
  const own = declared.get(prototype);
  let schema = inherited;
  if (own) {
    const fields = new Map(inherited.fields);
    for (const [key, field] of own.fields) fields.set(key, mergeField(inherited.fields.get(key), field));
    const lists = [...fields].filter(([, field]) => field.isList).map(([key]) => key);
    schema = { fields, computed: new Map([...inherited.computed, ...own.computed]), lists };
  }
  merged.set(prototype, schema);
  return schema;
}

export function isPlain(value: unknown): value is Plain {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
}
