// Only browsers need this module: see `focus-in-sight.web.ts`.
export {};
