import heroSuccess from '@/assets/design-system/hero-success.json';
import type { AnimationDocument } from '@/platform/vector-animation';

/** Documents for the platform's vector-animation player. */
export const Animations: { Hero: { Success: AnimationDocument } } = { Hero: { Success: heroSuccess } };
