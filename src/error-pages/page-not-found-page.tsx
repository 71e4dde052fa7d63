import LinkDoesNotExist from '@/assets/error-pages/link-does-not-exist.png';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { useTranslation } from '@/i18n/translate';
import { AlertsAndPermissionsKeys } from '@/i18n/translation-keys';
import { ErrorPageDisplay } from './error-page-display';

export function PageNotFoundModal() {
  const theme = useAppSelector(getTheme);
  return (
    <ErrorPageDisplay
      theme={theme}
      title={useTranslation(AlertsAndPermissionsKeys.titlePageNotFound)}
      description={useTranslation(AlertsAndPermissionsKeys.messagePageNotFound)}
      imageSource={LinkDoesNotExist}
      imageResizeMode="center"
    />
  );
}

/** The header's back button closes this page. */
export function PageNotFoundPage() {
  return <PageNotFoundModal />;
}
