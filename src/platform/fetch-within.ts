/** Like `fetch`, but rejects if no answer arrives in time. Android itself would wait for a lost answer forever. */
export async function fetchWithin(milliseconds: number, address: string, request: RequestInit): Promise<Response> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), milliseconds);
  try {
    return await fetch(address, { ...request, signal: abort.signal });
  } finally {
    clearTimeout(timer);
  }
}
