import type { FieldRule, SkipRule } from './validation';

/** A plain object, as sent and received. */
export type Plain = Record<string, unknown>;

export type Class<T extends object = object> = new (plain?: never) => T;

/** Only fits members that can hold a `V`. Using the decorator on another member is a compile error. */
export type FieldDecorator<V> = <K extends string>(target: { readonly [P in K]?: V | null }, key: K) => void;

/** `toPlain` for sending, `toClass` for receiving, `toCopy` for copying. */
export type ConversionKind = 'toPlain' | 'toClass' | 'toCopy';

export interface PropertyTransform<V = unknown> {
  (property: { value: unknown; key: string; obj: object; type: ConversionKind }): unknown;
  /** Never set. Only tells the compiler which members the transform is made for. */
  readonly holds?: V;
}

/** Everything that the decorators of one field have declared. */
export interface Field {
  pickType?: (value: Plain, owner: Plain) => Class;
  transform?: PropertyTransform;
  /** If true, a missing list is read as an empty one. */
  isList?: boolean;
  rules: FieldRule[];
  skips: SkipRule[];
}

export interface Schema {
  readonly fields: ReadonlyMap<string, Field>;
  /** Maps names in the JSON to names of methods. */
  readonly computed: ReadonlyMap<string, string>;
  /** Names of the fields that are declared with `ListOf`. */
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
 * Field decorators return this descriptor. Without it, Babel would define the field again on each instance, after the
 * base constructor has copied the received value, and the value would be lost.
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

/**
 * If a subclass declares a field again, its converter and its rules replace inherited ones of the same name. Other
 * inherited rules stay.
 */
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

/** Returns the fields of a class, including inherited ones. Merged at first use, when all decorators have run. */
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
