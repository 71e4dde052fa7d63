export function buildWeb(options?: { orLast?: boolean }): void;
