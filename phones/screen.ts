import type { Placed } from './system/views';

export interface Wanted {
  role?: string;
  selected?: boolean;
}

const ancestors = (view: Placed): Placed[] => [view, ...(view.parent ? ancestors(view.parent) : [])];

const isHidden = ({ name, props }: Placed) =>
  props.display === 'none' ||
  props.accessibilityElementsHidden === true ||
  props.importantForAccessibility === 'no-hide-descendants' ||
  (name === 'RNSScreen' && props.activityState === 0);

const textOf = ({ props, children }: Pick<Placed, 'props' | 'children'>): string =>
  typeof props.text === 'string' && children.length === 0 ? props.text : children.map(textOf).join('');

/** What a screen reader says of it. */
const nameOf = (view: Placed) => String(view.props.accessibilityLabel ?? textOf(view));

/** What a screen reader gets to: everything but what is hidden, or lies below a cover. */
export const visibleOf = (views: Placed[]): Placed[] => views.filter((view) => !ancestors(view).some(isHidden));

export const textsOf = (views: Placed[]): string =>
  views
    .filter(({ name }) => name === 'RCTText')
    .map(textOf)
    .join(' | ');

/** The one in front, and of nested ones the innermost. */
export const findIn = (views: Placed[], name: string | RegExp, { role, selected }: Wanted): Placed | undefined =>
  views.findLast((view) => {
    if (view.name === 'RCTRawText') return false;
    if (role && view.props.accessibilityRole !== role) return false;
    const state = view.props.accessibilityState as { selected?: boolean } | undefined;
    if (selected !== undefined && (state?.selected ?? false) !== selected) return false;
    return typeof name === 'string' ? nameOf(view) === name : name.test(nameOf(view));
  });
