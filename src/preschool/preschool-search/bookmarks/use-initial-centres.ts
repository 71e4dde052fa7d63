import type { SearchByCentreCodesResponseDataApiDomain } from '@contracts/preschool/preschool-search';
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch } from '@/base/hooks';
import { afterInteractions } from '@/platform/host';
import { getBookmarkedCentresDetailsRequest } from '../bookmark-loading';

type Centres = readonly SearchByCentreCodesResponseDataApiDomain[];

interface InitialCentres {
  /** Undefined until they have come. */
  readonly centres: Centres | undefined;
  readonly hasFailed: boolean;
  load(): void;
}

/** The centres that the page was opened with. Links bring none: then the page loads them itself, if there are any. */
export function useInitialCentres(given: Centres | undefined, areCentresBookmarked: boolean): InitialCentres {
  const dispatch = useAppDispatch();
  const [hasFailed, setFailed] = useState(false);
  const centres = Array.isArray(given) ? given : undefined;

  async function load() {
    setFailed(false);
    // Opens this page again, with the list.
    await dispatch(getBookmarkedCentresDetailsRequest());
    setFailed(true);
  }

  const open = useEffectEvent(() => {
    if (!centres && areCentresBookmarked) void load();
  });
  // What is loaded opens a page only where it was asked for, and at first this one isn't in view yet.
  useEffect(() => afterInteractions(() => open()), []);
  return { centres, hasFailed: hasFailed && !centres, load: () => void load() };
}
