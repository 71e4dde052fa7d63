export function buildWeb(options?: { orLast?: boolean }): Promise<void>;
