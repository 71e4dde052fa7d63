interface Patch {
  file: string;
  from: string;
  to: string;
}

export const patches: Patch[];
export function patch(source: string, patch: Patch): string;
