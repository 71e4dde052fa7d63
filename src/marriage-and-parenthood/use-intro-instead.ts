import { useEffect, useEffectEvent } from 'react';
import type { ScreenNavigation } from '@/base/route-params';

/** A link opens every page, also one that needs the answers of those before it: the first page takes its place then. */
export function useIntroInstead(navigation: ScreenNavigation, isSomethingMissing: boolean): void {
  const leave = useEffectEvent(() => {
    if (isSomethingMissing) navigation.replace('rqwChildBenefitsCalculatorPage');
  });
  useEffect(() => leave(), []);
}
