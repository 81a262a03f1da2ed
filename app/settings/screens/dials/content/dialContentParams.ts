import type { DialContentSetting } from '../../../records/DialContentSetting';

/** What the pages hand on to each other until the content is complete. */
export interface DialContentParams {
  content?: DialContentSetting;
  /** "add" or "update", for a content that the dial has already. */
  action?: string;
}
