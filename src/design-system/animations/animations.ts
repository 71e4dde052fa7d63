import heroSuccess from '@/assets/design-system/hero-success.json';

/** Documents for the platform's vector-animation player. */
export const Animations: { Hero: { Success: object } } = { Hero: { Success: heroSuccess } };
