import { EventSummaryApiDomain } from '@contracts/content/content-summaries';
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { store } from '@/base/store';
import { userProfileActions } from '@/profile/user-profile-slice';
import * as position from '@/shared/device/position';
import { answerRequests, settled, signInAs, signOut, type TestAnswer, TestFrame } from '@/testing';
import { useGetPreferredSummaries, useGetRecommendedGuides, useGetRecommendedSummaries } from './content-queries';

const whereUserIs = vi.spyOn(position, 'getCurrentLocation');
const { updateProfileWithSideEffects, setLoginFinished } = userProfileActions;

const events = (...ids: string[]): TestAnswer => ({
  data: { content: ids.map((id) => new EventSummaryApiDomain({ id, type: 'Event', isMultiLocation: false })) },
});
const articles = (...ids: string[]): TestAnswer => ({ data: { content: ids.map((id) => ({ id, type: 'Resource' })) } });
const idsOf = (items: readonly { id: string }[]) => items.map(({ id }) => id);

async function hold<Result, Props>(useQuery: (props: Props) => Result, initialProps: Props) {
  const hook = renderHook(useQuery, { initialProps, wrapper: TestFrame });
  await settled();
  return hook;
}

beforeEach(() => signInAs('parent'));

it('adds other events if there are too few near the user, without duplicates', async () => {
  whereUserIs.mockResolvedValue({ lat: 1.3, lng: 103.8 });
  const answers = [events('near 1', 'near 2'), events('near 2', 'far 1', 'far 2')];
  const requests = answerRequests(() => answers.shift() ?? {});
  const { result } = await hold(useGetRecommendedSummaries, {
    contentTypes: 'Event',
    contentSize: 3,
    useLocation: true,
  } as const);
  const [items, isLoading] = result.current;
  expect([idsOf(items), isLoading]).toEqual([['near 1', 'near 2', 'far 1'], false]);
  expect(items[0]?.imageURL).toContain('/getContentImage/near%201?');
  expect(requests.map(({ body }) => body)).toMatchObject([{ lat: '1.3', distance: '2' }, { areaZones: { length: 5 } }]);
});

it('searches the whole country if the position is unknown', async () => {
  whereUserIs.mockResolvedValue(null);
  const requests = answerRequests(() => events('far 1'));
  const { result } = await hold(useGetRecommendedSummaries, { contentTypes: 'Event', useLocation: true } as const);
  expect([idsOf(result.current[0]), requests.length]).toEqual([['far 1'], 1]);
});

it('waits for the end of a login, drops the previous items, and returns nothing for guests', async () => {
  const requests = answerRequests(() => ({ data: { guides: [{ id: `guide ${requests.length}` }] } }));
  const { result } = await hold(() => useGetRecommendedGuides(), undefined);
  const seen = () => [idsOf(result.current[0]), result.current[1], result.current[2]];
  expect(seen()).toEqual([['guide 1'], false, undefined]);

  store.dispatch(updateProfileWithSideEffects({ isLoginFinished: false }));
  await settled();
  expect(seen()).toEqual([[], true, undefined]);
  store.dispatch(setLoginFinished());
  await settled();
  expect(seen()).toEqual([['guide 2'], false, undefined]);

  await signOut();
  await settled();
  expect([seen(), authenticator.currentAuthLevel]).toEqual([[[], false, undefined], AuthLevel.L0]);
  expect(requests).toHaveLength(2);
});

it('retries a failed load after a login elsewhere, and refreshes loaded items', async () => {
  await signInAs('parent', AuthLevel.L1);
  const answers = [{ status: 500 }, articles('a'), articles('b'), { status: 500 }, articles('c')];
  answerRequests(() => answers.shift() ?? {});
  const options = { contentTypes: ['Resource'] as const, lastUpdate: 1, contentSize: 5 };
  const { result, rerender } = await hold(useGetRecommendedSummaries, options);
  expect(result.current).toEqual([[], false, expect.any(String)]);
  const changeLevel = async (level: AuthLevel) => {
    act(() => authenticator.notifyAuthLevelSubscribersWhenChanged(level));
    await settled();
  };
  await changeLevel(AuthLevel.L2);
  expect(idsOf(result.current[0])).toEqual(['a']);
  const refresh = async (lastUpdate: number, contentSize = 5) => {
    rerender({ ...options, lastUpdate, contentSize });
    await settled();
  };
  await changeLevel(AuthLevel.L1);
  await refresh(2);
  expect(idsOf(result.current[0])).toEqual(['a']);
  await changeLevel(AuthLevel.L2);
  expect(idsOf(result.current[0])).toEqual(['b']);

  await changeLevel(AuthLevel.L1);
  await refresh(2, 3);
  expect(result.current).toMatchObject([[{ id: 'b' }], false, /./]);
  await refresh(3, 3);
  expect(result.current).toMatchObject([[{ id: 'c' }], false, undefined]);
});

it('refreshes only while the page is in view', async () => {
  const requests = answerRequests(() => articles('a'));
  const options = { contentTypes: ['Resource'] as const, focused: true, lastUpdate: new Date(0) };
  const { rerender } = await hold(useGetRecommendedSummaries, options);
  for (const lastUpdate of [new Date(0), new Date(0)]) {
    rerender({ ...options, focused: false, lastUpdate });
    await settled();
  }
  expect(requests).toHaveLength(1);
  const lastUpdate = new Date(0);
  for (const focused of [true, false, true]) {
    rerender({ ...options, focused, lastUpdate });
    await settled();
  }
  expect(requests).toHaveLength(2);
});

it('leaves a failed load to its retry button when the user comes back', async () => {
  const requests = answerRequests(() => ({ status: 500 }));
  const options = { contentTypes: ['Resource'] as const, focused: true };
  const { rerender } = await hold(useGetRecommendedSummaries, options);
  for (const focused of [false, true]) {
    rerender({ ...options, focused });
    await settled();
  }
  expect(requests).toHaveLength(1);
});

it('ignores a late answer in the previous language, and keeps the items after a failure', async () => {
  const open: ((answer: TestAnswer) => void)[] = [];
  answerRequests(() => new Promise((resolve) => open.push(resolve)));
  const { result, rerender } = await hold(useGetPreferredSummaries, { type: 'Resource', lastUpdate: 1 } as const);
  store.dispatch(updateProfileWithSideEffects({ language: 'TA' }));
  await settled();
  open[1]?.(articles('tamil'));
  open[0]?.(articles('english'));
  await settled();
  expect(idsOf(result.current[0])).toEqual(['tamil']);

  rerender({ type: 'Resource', lastUpdate: 2 } as never);
  await settled();
  expect(result.current[1]).toBe(true);
  open[2]?.({ body: '<html>' });
  await settled();
  expect(result.current).toMatchObject([[{ id: 'tamil' }], false, /./]);
});
