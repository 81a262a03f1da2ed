import { type BaseController, DApplication, DJumpManager } from '@/framework';
import { DeviceStatus } from '@/framework/device/DeviceStatus';
import { VLKNativePlugin } from '@/framework/host';
import { type Id, isSameId } from '@/framework/records/Id';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { callOnce } from '@/widgets/flows/callOnce';
import { UIKit } from '@/widgets/UIKit';
import { BookApi } from '../api/BookApi';

export const openBook = (page: BaseController, { uid: bookId }: BookRecord, params = {}): Promise<unknown> =>
  DJumpManager.doJump({ code: DJumpManager.ROUTE_BOOK_DETAIL, params: { bookId, ...params } }, page);

/** A book that isn't there is asked for with the barcode on its back. */
export const askForBook = (page: BaseController): Promise<unknown> =>
  DJumpManager.doJump({ code: DJumpManager.NATIVE_QRCODE_SCAN_HOME_CODE, params: { type: 'applyInputBook' } }, page);

/** What is only for users of their own leads the others to the sign-in. */
export async function requireSignIn(page: BaseController): Promise<boolean> {
  if (await VLKNativePlugin.getUserId()) return true;
  page.openPage(DJumpManager.NATIVE_LOGIN_HOME);
  return false;
}

// ---- Wishes ----

const WISHES_CHANGED = 'BookWishStatusChange';

interface WishChange {
  books: Id[];
  isAdd: boolean;
}

/** Puts books on the wish list or takes them off, and tells every page that shows them. */
export async function changeWishes(page: BaseController, books: Id[], isAdd: boolean): Promise<boolean> {
  if (!(await requireSignIn(page))) return false;
  const call = () => (isAdd ? BookApi.postBookAddWish(books[0]!) : BookApi.deleteBookWish(books));
  if (!(await callOnce<unknown>(page, call))) return false;
  DApplication.showToast(isAdd ? '加入成功!' : '移除成功!');
  DApplication.emit(WISHES_CHANGED, { books, isAdd } satisfies WishChange);
  return true;
}

/** Books as they are after a change of the wish list. */
export const onWishChange = (
  page: BaseController,
  apply: (change: <Book extends BookRecord>(books: Book[]) => Book[]) => void,
): unknown =>
  page.addEventListener<WishChange>(WISHES_CHANGED, ({ books: changed, isAdd: isFavorite }) =>
    apply((books) =>
      books.map((book) => (changed.some((uid) => isSameId(uid, book.uid)) ? { ...book, isFavorite } : book)),
    ),
  );

// ---- Playing on the device ----

const NOT_READY: Partial<Record<number, string>> = {
  [DeviceStatus.BabyCreated]: 'Velko已离线，检查网络再试试吧！',
  [DeviceStatus.DeviceUnbound]: 'Velko已离线，检查网络再试试吧！',
  [DeviceStatus.DeviceBound]: '先开机才能继续哦！',
};

/** Lets the device play a book's sound, when there is one that can and the user agrees. */
async function pushBookToDevice(data: { tracks: readonly object[] }, page: BaseController): Promise<void> {
  if (!(await requireSignIn(page))) return;
  if (!(await VLKNativePlugin.getBabyId())) {
    VLKNativePlugin.showAddBabyOrDeviceDialog();
    return;
  }
  const notice = (await VLKNativePlugin.getCurrentDeviceId())
    ? NOT_READY[(await DApplication.getDeviceStatus()).status]
    : '需要绑定设备才能继续哦！';
  if (notice) {
    UIKit.showConfirmDialog(page, '温馨提示', notice);
    return;
  }
  const push = (): void => VLKNativePlugin.pushTracksToDevice({ tracks: [...data.tracks] }, 0);
  const buttons = { cancelTitle: '取消', enterTitle: '推送设备' };
  UIKit.showConfirmDialog(page, '推送设备', '确定要推送内容到设备吗？', push, buttons);
}

export const BookUtils = { pushBookToDevice };
