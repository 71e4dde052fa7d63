export { ErrorLabel } from './error-label';
export { FormLabel } from './form-label';
export { InfoTooltipModal } from './info-tooltip-modal';
export { keepsInputFocus, withoutFocusRing } from './input-extras';
