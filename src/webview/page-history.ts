/** One trailing "/" or "#", and whether the connection is safe, make no other page. */
const comparable = (url: string) => url.replace(/[/#]$/, '').replace('https', 'http');

export const isSamePage = (one: string | undefined, other: string | undefined): boolean =>
  one !== undefined && other !== undefined && comparable(one) === comparable(other);

/** The pages of one web view, as its user steps through them: also those that came without a load. */
export class PageHistory {
  private entries: readonly string[] = [];
  private index = -1;

  get current(): string | undefined {
    return this.entries[this.index];
  }

  get next(): string | undefined {
    return this.entries[this.index + 1];
  }

  get canGoBack(): boolean {
    return this.index > 0;
  }

  get canGoForward(): boolean {
    return this.next !== undefined;
  }

  isUrlLastSaved(url: string): boolean {
    return isSamePage(url, this.current);
  }

  /** A new page after steps back takes the place of the pages ahead. */
  saveUrl(url: string): void {
    this.index += 1;
    this.entries = [...this.entries.slice(0, this.index), url];
  }

  /** The current page was none to come back to. */
  forget(): void {
    this.index = Math.max(this.index - 1, -1);
  }

  /** Ends at the first and at the last page. False when it was there already. */
  step(by: number): boolean {
    const before = this.index;
    this.index = Math.min(Math.max(before + by, 0), this.entries.length - 1);
    return this.index !== before;
  }
}
