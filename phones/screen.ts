import { isDetached, type Placed } from './system/views';

export interface Wanted {
  role?: string;
  selected?: boolean;
}

const isHidden = (view: Placed): boolean =>
  view.props.display === 'none' ||
  view.props.accessibilityElementsHidden === true ||
  view.props.importantForAccessibility === 'no-hide-descendants' ||
  isDetached(view) ||
  (view.parent !== undefined && isHidden(view.parent));

/** Screen readers read a non-breaking space like any other. */
const heard = (text: string) => text.replaceAll('\u00a0', ' ');

const textOf = ({ props, children }: Pick<Placed, 'props' | 'children'>): string =>
  typeof props.text === 'string' && children.length === 0 ? heard(props.text) : children.map(textOf).join('');

/** The name that a screen reader reads out. */
const nameOf = (view: Placed) => String(view.props.accessibilityLabel ?? textOf(view));

/** The views that a screen reader can reach: neither hidden, nor on a page that another one covers. */
export const visibleOf = (views: Placed[]): Placed[] => views.filter((view) => !isHidden(view));

export const textsOf = (views: Placed[]): string =>
  views
    .filter(({ name }) => name === 'RCTText')
    .map(textOf)
    .join(' | ');

/** Finds the matching view in front. Of nested matches, that is the innermost one. */
export const findIn = (views: Placed[], name: string | RegExp, { role, selected }: Wanted): Placed | undefined =>
  views.findLast((view) => {
    if (view.name === 'RCTRawText') return false;
    if (role && view.props.accessibilityRole !== role) return false;
    const state = view.props.accessibilityState as { selected?: boolean } | undefined;
    if (selected !== undefined && (state?.selected ?? false) !== selected) return false;
    return typeof name === 'string' ? nameOf(view) === name : name.test(nameOf(view));
  });
