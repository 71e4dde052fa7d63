/*
 * Runs the trackers of page, list and items together on fake timers and a fake layout, and checks
 * which impressions are logged and when. A test gives `open` a frame for each item; the patched
 * `offset…` properties serve these frames to the measurements, and `scrollTo` and `pass` then move
 * the list and the clock. `Page` hands out its `ViewabilityHelper` as `engine`, for tests that
 * reach into its registries. The last two tests calculate with frames directly, without rendering.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { useContext } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { rootNavigation } from '@/base/navigation-ref';
import { featureConfig } from '@/config/feature-config';
import { defaultConfigs, FeatureStatus } from '@/config/feature-toggles';
import { qelAppState } from '@/platform/app-state';
import { renderScreen } from '@/testing/render-screen';
import { pass } from '@/testing/settled';
import { checkIsBlocked } from './geometry';
import { TrackerContext } from './tracker-contexts';
import { ViewabilityHelper } from './viewability-helper';
import { withComponentTracker } from './with-component-tracker';
import { withPageTracker } from './with-page-tracker';
import { withScrollableTracker } from './with-scrollable-tracker';

type Frame = readonly [x: number, y: number, width: number, height: number];

/** Layout frames by test id of a view or its first child, since tests have no layout. They ignore scrolling. */
let frames: Record<string, Frame> = {};
const nameOf = (element: Element | null) => element?.getAttribute('data-testid') ?? '';
/**
 * An element without a frame of its own gets that of its first child, such as a tracker's wrapper
 * around a named view.
 */
const frameOf = (element: Element): Frame | undefined =>
  frames[nameOf(element)] ?? frames[nameOf(element.firstElementChild)];

const page = () => screen.getByTestId('page').parentElement;
let measurements = 0;
const side = (index: 0 | 1 | 2 | 3): PropertyDescriptor => ({
  get(this: Element) {
    // Counts reads of `offsetLeft` alone, so that one measured element doesn't count four times.
    if (index === 0) measurements += 1;
    return frameOf(this)?.[index] ?? 0;
  },
});
const layout: PropertyDescriptorMap = {
  offsetLeft: side(0),
  offsetTop: side(1),
  offsetWidth: side(2),
  offsetHeight: side(3),
  offsetParent: {
    // The page's node ends the chain of offset parents, and other elements hang directly from it,
    // so their offsets are already positions on the page. Browsers also give `null` for an element
    // that isn't displayed, which `hidden` imitates.
    get(this: Element) {
      return this === page() || nameOf(this.firstElementChild) === 'hidden' ? null : page();
    },
  },
};
Object.defineProperties(HTMLElement.prototype, layout);

// React Native for web raises `onLayout` from this observer. Here it reports once, as soon as
// observing starts.
globalThis.ResizeObserver = class {
  constructor(private readonly callback: ResizeObserverCallback) {}
  observe(target: Element) {
    const contentRect = target.getBoundingClientRect();
    const sizes = { borderBoxSize: [], contentBoxSize: [], devicePixelContentBoxSize: [] };
    this.callback([{ target, contentRect, ...sizes }], this);
  }
  unobserve() {}
  disconnect() {}
};

const Item = withComponentTracker()(({ name }: { name: string }) => (
  <View testID={name}>
    <Text>{name}</Text>
  </View>
));
const List = withScrollableTracker({ flex: 1 })(ScrollView);
const item = (name: string, itemId = name) => (
  <Item
    key={name}
    name={name}
    trackerConfig={{ isTracking: true, analyticsParams: { itemId, section: 'S', contentType: 'card' } }}
  />
);

const logged = () => vi.mocked(AnalyticsLogger.logEvent).mock.calls.map(([, { item_id: itemId }]) => itemId);

let engine: ViewabilityHelper | undefined;
let names: string[];
const onScroll = vi.fn();

function Page() {
  engine = useContext(TrackerContext).viewabilityHelper;
  return (
    <>
      <View testID="page" />
      <List testID="list" onScroll={onScroll}>
        {names.map((name) => item(name))}
      </List>
    </>
  );
}

/** Opens the page. When this resolves, the page has been measured, and its timers have run for 190 ms. */
async function open(items: Record<string, Frame>, status: FeatureStatus = FeatureStatus.SHOW, options = {}) {
  vi.spyOn(featureConfig, 'config', 'get').mockReturnValue({ ...defaultConfigs, TRACK_IMPRESSIONS: { status } });
  frames = { page: [0, 0, 300, 600], list: [0, 0, 300, 600], ...items };
  names = Object.keys(items);
  await renderScreen({ benefitsList: { component: withPageTracker(options)(Page) } }, 'benefitsList');
}

async function scrollTo(top: number) {
  const list = screen.getByTestId('list');
  list.scrollTop = top;
  fireEvent.scroll(list);
  await pass(0);
}

const setVisibility = (state: DocumentVisibilityState) => {
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(AnalyticsLogger, 'logEvent').mockImplementation(() => {});
  // Shared by the whole file, so calls from an earlier test would count.
  onScroll.mockClear();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

it('logs each item once, after at least half of it was visible for a second', async () => {
  // The page is 600 high: `half` shows 50 of its 100, a ratio of 0.5 that just suffices, and
  // `less` shows 49. `empty` has no area, so its ratio is NaN and passes no comparison.
  await open({ whole: [0, 0, 300, 100], half: [0, 550, 300, 100], less: [0, 551, 300, 100], empty: [0, 0, 0, 0] });
  // With the 190 ms from `open`, this makes 930 ms, and the next 70 complete the second.
  await pass(740);
  expect(logged()).toEqual([]);
  await pass(70);
  expect(logged()).toEqual(['whole', 'half']);
  expect(AnalyticsLogger.logEvent).toHaveBeenCalledWith('impression', {
    item_id: 'whole',
    content_type: 'card',
    section: 'S',
    track_duration: 1000,
    viewable_ratio: 0.5,
  });
  await scrollTo(700);
  await scrollTo(0);
  await pass(5000);
  expect(logged()).toEqual(['whole', 'half']);
});

it('starts again if an item is scrolled away before a second has passed', async () => {
  await open({ top: [0, 0, 300, 100], below: [0, 700, 300, 100] });
  await pass(600);
  // `top` leaves the view after 790 ms, and `below` appears at 500 to 600. It gets 900 ms before
  // the list scrolls back, which is too short as well.
  await scrollTo(200);
  // The tracker listens to scrolling too, and must still pass the event on to the list's own
  // handler.
  expect(onScroll).toHaveBeenCalled();
  await pass(900);
  await scrollTo(0);
  await pass(900);
  expect(logged()).toEqual([]);
  await pass(200);
  expect(logged()).toEqual(['top']);
});

it('ignores items behind the bottom tab bar', async () => {
  // `behind` fills the page from 530 to its end at 600, so without the bar it would be logged too.
  await open({ above: [0, 430, 300, 100], behind: [0, 530, 300, 70] }, FeatureStatus.SHOW, { hasBottomNav: true });
  await pass(1000);
  expect(logged()).toEqual(['above']);
});

it.each([
  [
    'behind another screen',
    () => act(() => rootNavigation().navigate('genericErrorPage')),
    () => act(() => rootNavigation().goBack()),
  ],
  ['in the background', () => setVisibility('hidden'), () => setVisibility('visible')],
])('pauses %s, and then starts again for every item', async (_, leave, comeBack) => {
  qelAppState.startListeners();
  await open({ a: [0, 0, 300, 100] });
  await pass(600);
  // The 790 ms until here don't count later: after the return, 900 ms aren't enough, but 1100 are.
  leave();
  await pass(3000);
  expect(logged()).toEqual([]);
  comeBack();
  await pass(900);
  expect(logged()).toEqual([]);
  await pass(200);
  expect(logged()).toEqual(['a']);
});

it('measures nothing while the toggle is off, and the right positions once it is on', async () => {
  await open({ top: [0, 0, 300, 100], below: [0, 700, 300, 100] }, FeatureStatus.HIDE);
  await pass(2000);
  expect(logged()).toEqual([]);
  vi.spyOn(featureConfig, 'config', 'get').mockReturnValue({
    ...defaultConfigs,
    TRACK_IMPRESSIONS: { status: FeatureStatus.SHOW },
  });
  // The scroll prompts a new check. An unmeasured position counts as 0, which would put `below`
  // into view as well, so this fails unless positions are measured first.
  await scrollTo(1);
  await pass(1100);
  expect(logged()).toEqual(['top']);
});

const keys = () => engine?.trackedComponentHelper.getComponentKeys() ?? [];

it('continues if a view is hidden or its measurement never finishes', async () => {
  await open({ hidden: [0, 900, 300, 100], a: [0, 700, 300, 100] });
  // The first key belongs to `hidden`. With `measuring` already set, the next round passes it
  // over, so no answer comes to clear the flag.
  const stuck = engine?.trackedComponentHelper.getComponent(keys()[0]);
  Object.assign(stuck ?? {}, { measuring: true });
  engine?.triggerMeasure();
  await scrollTo(650);
  await pass(1700);
  expect(logged()).toEqual(['a']);
});

it('logs a new item in a component whose previous item was logged', async () => {
  await open({ a: [0, 0, 300, 100] });
  await pass(1000);
  // The same component now shows `b`, and the scroll by 1 has it checked again.
  engine?.updateComponentTracker(keys()[0] ?? '', true, { itemId: 'b' });
  await scrollTo(1);
  await pass(1000);
  expect(logged()).toEqual(['a', 'b']);
});

it('measures a long page once instead of at each scroll event, and stops when it closes', async () => {
  const many = Array.from({ length: 60 }, (_, index) => [`i${index}`, [0, index * 100, 300, 100]] as const);
  await open(Object.fromEntries(many));
  measurements = 0;
  engine?.triggerMeasure();
  engine?.triggerMeasure();
  await pass(60);
  // One for each of the 60 items and one for the list, although the round was triggered twice.
  expect(measurements).toBe(61);
  for (let top = 0; top < 1000; top += 100) await scrollTo(top);
  // Scrolling changes the list's stored offset, not the positions, so nothing is measured again.
  expect(measurements).toBe(61);
  // The page closes after about 250 ms, while the timers of visible items are still running; none
  // may fire afterwards.
  cleanup();
  expect(keys()).toEqual([]);
  await pass(5000);
  expect(logged()).toEqual([]);
});

it.each([
  ['fully visible in both', 0, 0, true],
  ['half out of the inner one', 50, 0, true],
  ['half out of the inner one and a little out of the outer one', 50, 101, false],
  ['more than half out of the inner one', 51, 0, false],
  ['more than half out of the outer one', 0, 151, false],
])('checks nested scroll containers, starting with the inner one: %s', (_, left, top, expected) => {
  const nested = new ViewabilityHelper(true);
  // No page is rendered, so its size is filled in by hand.
  Object.assign(nested, { page: { width: 300, height: 600 } });
  const { scrollableComponentHelper: scrollables } = nested;
  scrollables.setParentId('outer', undefined);
  scrollables.setParentId('inner', 'outer');
  Object.assign(scrollables.getComponent('outer') ?? {}, {
    ...{ x: 0, y: 0, width: 300, height: 600 },
    contentOffset: { x: 0, y: top },
  });
  Object.assign(scrollables.getComponent('inner') ?? {}, {
    ...{ x: 0, y: 100, width: 300, height: 100 },
    contentOffset: { x: left, y: 0 },
  });
  // Scrolling the inner container by 50 leaves 50 of the element's 100 visible, a ratio of 0.5.
  // Another 101 in the outer one cuts 1 of 100 off the top, which leaves 0.5 × 0.99 = 0.495: too
  // little, although each container alone would pass.
  const element = { x: 0, y: 100, width: 100, height: 100 };
  expect(nested.checkIsInAllViews(element, element, 'inner')).toBe(expected);
});

it('counts an element as covered if an overlay leaves less than half of it visible', () => {
  const element = { x: 0, y: 0, width: 100, height: 100 };
  // A height of 50 leaves 1 − 0.5 = 0.5, which isn't below the threshold; 51 leaves 0.49.
  const isBlocked = (height: number) => checkIsBlocked(element, element, { x: 0, y: 0, width: 100, height }, 0.5);
  expect([isBlocked(50), isBlocked(51)]).toEqual([false, true]);
});
