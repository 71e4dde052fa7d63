/*
 * Decides when the Nestora modal appears: it loads the stored flag, waits, and gives up if the
 * page loses focus or unmounts.
 */
import { useEffect, useState } from 'react';
import { hasShownQnvModal } from '@/base/preference-item';
import { readFlag } from '@/base/read-flag';
import type { ScreenNavigation } from '@/base/route-params';

const PAUSE_BEFORE_MODAL_MS = 5000;

/** Shows the modal once per installation, if the user stays on the page. Otherwise after their next registration. */
export function useNestoraModal(navigation: ScreenNavigation) {
  const [isVisible, setVisible] = useState(false);

  useEffect(() => {
    let hasLeft = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    // Covers both phases: `hasLeft` stops a load that is still pending, and `clearTimeout` stops a
    // pause that has already begun.
    const leave = () => {
      hasLeft = true;
      clearTimeout(timer);
    };
    // Saves the flag when the modal appears, not when the pause starts, so leaving early doesn't
    // use up the single showing.
    const show = () => {
      setVisible(true);
      void hasShownQnvModal.save(true);
    };
    void hasShownQnvModal.load().then((hasShown) => {
      if (hasShown !== true && readFlag('NESTORA_MODAL') && !hasLeft) timer = setTimeout(show, PAUSE_BEFORE_MODAL_MS);
    });
    const stopListening = navigation.addListener('blur', leave);
    return () => {
      stopListening();
      leave();
    };
  }, [navigation]);

  return { isVisible, close: () => setVisible(false) };
}
