export function buildMapPage(): Promise<string>;
