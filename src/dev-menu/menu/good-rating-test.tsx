import { useState } from 'react';
import { Logger } from '@/base/logger';
import { os } from '@/platform/device';
import { openStorePage } from '@/platform/store-page';
import { GoodRatingModal } from '@/user-ratings/good-rating-modal';
import { MenuButton } from './menu-button';

/** Opens the modal that users see after a good rating. */
export function GoodRatingTest() {
  const [showUserRatingModal, setShowUserRatingModal] = useState(false);
  const close = () => setShowUserRatingModal(false);
  const rate = () =>
    openStorePage().catch((error: unknown) => {
      close();
      Logger.debug(`Please check for ${os === 'ios' ? 'App Store' : 'Google Play Store'}`, error);
    });
  return (
    <>
      <MenuButton title="User Rating Modal >= 4 Stars" testID="qel-7888" onPress={() => setShowUserRatingModal(true)} />
      <GoodRatingModal
        ratingScore={5}
        isVisible={showUserRatingModal}
        onPressRateUs={() => void rate()}
        onDismiss={close}
      />
    </>
  );
}
