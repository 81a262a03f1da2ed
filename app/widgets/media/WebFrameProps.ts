import type { Ref } from 'react';
import { WEB_SERVER } from '@/framework/utils/addresses';

/** A page by its address, or a text that the server wrote. */
export type WebSource = { uri: string } | { html: string; baseUrl?: string };

export interface WebFrameHandle {
  runScript(script: string): void;
}

export interface WebFrameProps {
  ref?: Ref<WebFrameHandle>;
  source: WebSource;
  /** Runs in every page that has loaded. */
  script?: string;
  scrollEnabled?: boolean;
  /** Sites other than the page's own may set cookies. */
  acceptsOtherCookies?: boolean;
  /** Only http and https addresses load. */
  onlyWebAddresses?: boolean;
  onLoad: (address: string) => void;
  onError: () => void;
  /**
   * A page of any site can hold frames of any other, and each of them can send. `sender` is the address or the origin
   * of the one that did, and whatever else is no web address when that isn't known.
   */
  onMessage?: (text: string, sender: string) => void;
}

/** Server-written texts without an address of their own are the maker's. */
export const getPageAddress = (source: WebSource): string =>
  'uri' in source ? source.uri : source.baseUrl || WEB_SERVER;

const VIEWPORT = '<meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">';
/** Only for what the text itself leaves open. */
const STYLE = `<style>
  body { margin: 0 15px; font: 15px/1.6 sans-serif; color: #26323f; overflow-wrap: break-word; }
  img, video, table { max-width: 100%; }
</style>`;

/** Texts of the server are mostly fragments: they become pages laid out for the phone's width. */
export function toDocument(html: string): string {
  if (/<(!doctype|html)\b/i.test(html)) return html;
  return `<!doctype html><html><head>${VIEWPORT}${STYLE}</head><body>${html}</body></html>`;
}
