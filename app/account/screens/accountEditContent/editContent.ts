/*
 * Opens the page AccountEditContent for an opener; the callback gets the text once the user
 * confirms one that isn't empty.
 */
import { type BaseController, DJumpManager } from '@/framework';
import type { AccountEditContentParams } from './AccountEditContentController';

/** Lets the user edit one line of text. */
export function editContent(
  opener: BaseController,
  params: Omit<AccountEditContentParams, 'callback'>,
  callback: (text: string) => void,
): Promise<void> {
  return DJumpManager.doJump({ code: 'AccountEditContent', params: { ...params, callback } }, opener);
}
