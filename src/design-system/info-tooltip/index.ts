export { InfoTooltip } from './info-tooltip';
export { InfoTooltipIcon } from './info-tooltip-icon';
