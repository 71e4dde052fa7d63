import type { SearchByCentreCodesResponseDataApiDomain } from '@contracts/preschool/preschool-search';
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch } from '@/base/hooks';
import { afterInteractions } from '@/platform/host';
import { getBookmarkedCentresDetailsRequest } from '../bookmark-loading';

type Centres = readonly SearchByCentreCodesResponseDataApiDomain[];

interface InitialCentres {
  /** Undefined until the centres have been loaded. */
  readonly centres: Centres | undefined;
  readonly hasFailed: boolean;
  load(): void;
}

/** Returns the page's initial centres. A deep link passes none, so this hook loads the bookmarked ones. */
export function useInitialCentres(given: Centres | undefined, areCentresBookmarked: boolean): InitialCentres {
  const dispatch = useAppDispatch();
  const [hasFailed, setFailed] = useState(false);
  const centres = Array.isArray(given) ? given : undefined;

  async function load() {
    setFailed(false);
    // On success, this navigates to the same page again, with the list as a parameter.
    await dispatch(getBookmarkedCentresDetailsRequest());
    setFailed(true);
  }

  const open = useEffectEvent(() => {
    if (!centres && areCentresBookmarked) void load();
  });
  // Waits for the transition to end: a load may only open a page if the page where it began is in view.
  useEffect(() => afterInteractions(() => open()), []);
  return { centres, hasFailed: hasFailed && !centres, load: () => void load() };
}
