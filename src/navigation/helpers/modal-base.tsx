import { Component } from 'react';
import { dismissAllModals, navigateBack } from '@/base/root-routes';
import { LoadingModal } from '@/shared/widgets/loading-modal';

export interface ModalComponentProps {
  /** Hides a running loading overlay when the modal opens. */
  hideLoadingModal?: boolean;
}

/**
 * Base class for the contents of a modal screen. When the screen has closed, exactly one of `onModalResult` and
 * `onModalCancelled` runs. The back button counts as a cancel.
 */
export abstract class ModalComponent<P extends object = object, S = object, R = unknown> extends Component<
  P & ModalComponentProps,
  S
> {
  dismissedWithResult = false;
  result?: R;

  onModalResult?(result: R | undefined): void;
  onModalCancelled?(): void;

  override componentDidMount(): void {
    if (this.props.hideLoadingModal) LoadingModal.forceDismiss();
    this.dismissedWithResult = false;
    this.result = undefined;
  }

  override componentWillUnmount(): void {
    if (this.dismissedWithResult) this.onModalResult?.(this.result);
    else this.onModalCancelled?.();
  }

  dismissModal(): void {
    navigateBack();
  }

  dismissAllModals(): void {
    dismissAllModals();
  }

  dismissWithResult(result: R): void {
    this.dismissedWithResult = true;
    this.result = result;
    this.dismissModal();
  }

  dismissAllWithResult(result: R): void {
    this.dismissedWithResult = true;
    this.result = result;
    this.dismissAllModals();
  }
}
