export * as Cms from './cms';
export * as MobileContent from './mobile-content';
