/*
 * Fetches the share texts of a book list, lets the user pick where to send them, and passes the
 * link to WeChat. The choice is then told to the caller and reported to the server, in that order,
 * without waiting for the report.
 */
import type { BaseController } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import { UIKit } from '@/widgets/UIKit';
import { BookApi, type BookListKind } from '../api/BookApi';
import { contentSettings } from '../settings';

/** Sends the link to a series, or to a set of them, to WeChat. */
export async function shareBookList(
  page: BaseController,
  uid: Id,
  kind: BookListKind,
  onShared?: (scene: number) => void,
): Promise<void> {
  const answer = await page.callWithWait(() => BookApi.getShareInfoWithSeries(uid, kind));
  // Without data no share view opens, and onShared is never called.
  if (!answer?.data) return;
  const { name: title = '', desc = '', shareUrl: url = '' } = answer.data;
  UIKit.showShareView(page, [], ({ id }) => {
    const link = { title, desc, url, image: contentSettings.SERIES_SHARE_THUMBNAIL };
    VLKNativePlugin.shareWechat(id, VLKNativePlugin.SHARE_WECHAT_CONTENT_LINK, link);
    onShared?.(id);
    void reportShare(uid, kind);
  });
}

/**
 * Catches its own failure, since the caller drops the promise and nobody else would handle a
 * rejection.
 */
async function reportShare(uid: Id, kind: BookListKind): Promise<void> {
  try {
    await BookApi.postDoShareWithSeries(uid, kind);
  } catch (failure) {
    Logger.info('A share was not counted.', failure);
  }
}
