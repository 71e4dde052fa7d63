export { HorizontalSlider } from './horizontal-slider';
