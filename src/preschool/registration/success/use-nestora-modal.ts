import { useEffect, useState } from 'react';
import { configCatSelector } from '@/base/config-cat-slice';
import { hasShownQnvModal } from '@/base/preference-item';
import type { ScreenNavigation } from '@/base/route-params';
import { store } from '@/base/store';

const PAUSE_BEFORE_MODAL_MS = 5000;

/** Once an installation, and only for who stays on the page: others see it after their next registration. */
export function useNestoraModal(navigation: ScreenNavigation) {
  const [isVisible, setVisible] = useState(false);

  useEffect(() => {
    let hasLeft = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const leave = () => {
      hasLeft = true;
      clearTimeout(timer);
    };
    const show = () => {
      setVisible(true);
      void hasShownQnvModal.save(true);
    };
    void hasShownQnvModal.load().then((hasShown) => {
      const { NESTORA_MODAL: isWanted } = configCatSelector.getConfigCatKeys(store.getState());
      if (hasShown !== true && isWanted && !hasLeft) timer = setTimeout(show, PAUSE_BEFORE_MODAL_MS);
    });
    const stopListening = navigation.addListener('blur', leave);
    return () => {
      stopListening();
      leave();
    };
  }, [navigation]);

  return { isVisible, close: () => setVisible(false) };
}
