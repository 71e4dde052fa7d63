export { Carousel } from './carousel';
export { GradientBackground } from './gradient-background';
