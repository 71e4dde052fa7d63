import linkDoesNotExist from '@/assets/error-pages/link-does-not-exist.png';
import { useAppSelector } from '@/base/hooks';
import { getLanguage, getTheme } from '@/base/profile-state';
import { translateContext } from '@/i18n/translate';
import { AlertsAndPermissionsKeys } from '@/i18n/translation-keys';
import { ErrorPageDisplay } from './error-page-display';

export function PageNotFoundModal() {
  const theme = useAppSelector(getTheme);
  const language = useAppSelector(getLanguage);
  return (
    <ErrorPageDisplay
      theme={theme}
      title={translateContext(AlertsAndPermissionsKeys.titlePageNotFound, language)}
      description={translateContext(AlertsAndPermissionsKeys.messagePageNotFound, language)}
      imageSource={linkDoesNotExist}
      imageResizeMode="center"
    />
  );
}

/** The user leaves it with the header's back button. */
export function PageNotFoundPage() {
  return <PageNotFoundModal />;
}
