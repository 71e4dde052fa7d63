import type { WebViewNavigation } from '@/platform/web-view';

/** Ignores one "/" or "#" at the end, and the difference between "http" and "https". */
const comparable = (url: string) => url.replace(/[/#]$/, '').replace('https', 'http');

export const isSamePage = (one: string | undefined, other: string | undefined): boolean =>
  one !== undefined && other !== undefined && comparable(one) === comparable(other);

/** The history of one web view, for its back and forward buttons. It includes pages that were opened without a load. */
export class PageHistory {
  private entries: readonly string[] = [];
  private currentHistoryIndex = -1;
  private isPassedOver = false;

  get current(): string | undefined {
    return this.entries[this.currentHistoryIndex];
  }

  get next(): string | undefined {
    return this.entries[this.currentHistoryIndex + 1];
  }

  get canGoBack(): boolean {
    return this.currentHistoryIndex > 0;
  }

  get canGoForward(): boolean {
    return this.next !== undefined;
  }

  isUrlLastSaved(url: string): boolean {
    return isSamePage(url, this.current);
  }

  /** Follows the web view to the page at this address. Returns false if nothing has changed. */
  follow(url: string, { canGoForward, isFirstPage }: Partial<WebViewNavigation> = {}): boolean {
    // The web view has just gone back, maybe by a button of the page. The history already contains this page.
    if (canGoForward) return this.returnTo(url);
    if (this.isUrlLastSaved(url)) return false;
    // Many pages replace their own address at first. There is no way back to the old one.
    if (isFirstPage) this.passOver();
    this.saveUrl(url);
    return true;
  }

  /** Adds a page after the current one. Pages further ahead are dropped. */
  saveUrl(url: string): void {
    if (!this.isPassedOver) this.currentHistoryIndex += 1;
    this.isPassedOver = false;
    this.entries = [...this.entries.slice(0, this.currentHistoryIndex), url];
  }

  /** Goes back to the last visit of this page. Returns false if nothing has changed. */
  private returnTo(url: string): boolean {
    const index = this.entries.slice(0, this.currentHistoryIndex + 1).findLastIndex((entry) => isSamePage(entry, url));
    return index >= 0 && this.step(index - this.currentHistoryIndex);
  }

  /** Lets the next page replace the current one, which isn't one to return to. */
  passOver(): void {
    this.isPassedOver = this.current !== undefined;
  }

  /** Moves through the history, at most to its first or last page. Returns false if nothing has changed. */
  step(by: number): boolean {
    const before = this.currentHistoryIndex;
    this.currentHistoryIndex = Math.min(Math.max(before + by, 0), this.entries.length - 1);
    return this.currentHistoryIndex !== before;
  }
}
