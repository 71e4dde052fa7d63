import heroSuccess from '@/assets/design-system/hero-success.json';
import type { AnimationDocument } from '@/platform/vector-animation';

/** Animations for the `VectorAnimation` component. */
export const Animations: { Hero: { Success: AnimationDocument } } = { Hero: { Success: heroSuccess } };
