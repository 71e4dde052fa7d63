export const FILE: string;
export function patchWebView(source: string): string;
