export const FILE: string;
export const CLIENT: string;
export function patchWebView(source: string): string;
export function patchClient(source: string): string;
