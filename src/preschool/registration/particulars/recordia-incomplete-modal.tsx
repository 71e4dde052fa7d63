import type { ReactNode } from 'react';
import { useAppSelector } from '@/base/hooks';
import { rootNavigation } from '@/base/navigation-ref';
import { getTheme } from '@/base/profile-state';
import { Text, ThemeSelector } from '@/design-system';
import { ModalComponent } from '@/navigation/helpers/modal-base';
import { titledModal } from '@/navigation/helpers/titled-modal';
import { RecordiaIncomplete } from '@/profile/recordia-incomplete';
import { LoadingModal } from '@/shared/widgets/loading-modal';
import type { RecordiaFieldError } from './validate-recordia';

interface RecordiaIncompleteModalProps {
  errors: readonly RecordiaFieldError[];
  title?: string;
  description?: string;
  information?: string;
  linkLabel?: string;
}

function IncompleteData({
  errors,
  title = 'Update your personal data on Recordia',
  description = 'To proceed, we will need you to update your missing details on Recordia: ',
  information = 'Please allow 1 day for changes to take effect before you register for an event. Thank you.',
  linkLabel = 'View Auvent Recordia FAQs',
}: RecordiaIncompleteModalProps) {
  const theme = useAppSelector(getTheme);
  const color = ThemeSelector.getThemeStyle(theme).TextColors.Validation.Error;
  return (
    <RecordiaIncomplete title={title} description={description} information={information} linkLabel={linkLabel}>
      {errors.map(({ field, message }) => (
        <Text.Body key={field} theme={theme}>
          <Text.Body theme={theme} weight="bold" style={{ color }}>
            {field}
          </Text.Body>
          {` ${message}`}
        </Text.Body>
      ))}
    </RecordiaIncomplete>
  );
}

/** Lists the person data that is missing for a registration. */
export class RecordiaIncompleteModal extends ModalComponent<RecordiaIncompleteModalProps> {
  override onModalCancelled(): void {
    LoadingModal.hide();
  }

  override render(): ReactNode {
    return <IncompleteData {...this.props} />;
  }
}

export const openRecordiaIncompleteModal = (errors: readonly RecordiaFieldError[]): void =>
  rootNavigation().push(
    'basicModal',
    titledModal('Recordia', 'recordiaIncompleteModal', <RecordiaIncompleteModal errors={errors} />),
  );
