// Only browsers need this module: see `global-styles.web.ts`.
export {};
