import { Component } from 'react';
import { dismissAllModals, navigateBack } from '@/base/root-routes';
import { LoadingModal } from '@/shared/widgets/loading-modal';

export interface ModalComponentProps {
  /** Takes a running loading overlay off the screen while the modal opens. */
  hideLoadingModal?: boolean;
}

/**
 * Base of the contents of a modal screen. Once the screen has gone, exactly one of `onModalResult` and
 * `onModalCancelled` runs: the second also when the user left with the back button.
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
