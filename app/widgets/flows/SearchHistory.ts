import { VLKNativePlugin } from '@/framework/host';

const LONGEST_HISTORY = 10;

/** What the user has searched for, newest first, each keyword once. The host keeps it for all searches of contents. */
export class SearchHistory {
  private keywords: string[] = [];

  constructor(private readonly show: (keywords: string[]) => void) {}

  async load(): Promise<void> {
    const before = this.keywords;
    const kept = await VLKNativePlugin.getSearchHistory();
    // The user may have searched in the meantime.
    this.change(this.keywords === before ? kept : [...this.keywords, ...kept]);
  }

  add(keyword: string): void {
    if (!keyword) return;
    VLKNativePlugin.setSearchHistory(keyword);
    this.change([keyword, ...this.keywords]);
  }

  readonly clear = (): void => {
    VLKNativePlugin.clearSearchHistory();
    this.change([]);
  };

  private change(keywords: string[]): void {
    this.keywords = [...new Set(keywords)].filter(Boolean).slice(0, LONGEST_HISTORY);
    this.show(this.keywords);
  }
}
