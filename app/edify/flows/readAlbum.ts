import { DApplication, type Failure } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { EdifyApi } from '../api/EdifyApi';

/** An album as a course. The server says why one is gone, and the parent reads it. */
export async function readAlbum(albumId: Id): Promise<object> {
  try {
    const { data, message, msg } = await EdifyApi.getEdifyAlbumDetailNew(albumId);
    return data ?? (await Promise.reject({ msg: message || msg } satisfies Failure));
  } catch (failure) {
    DApplication.showToast((failure as Failure).msg ?? '');
    throw failure;
  }
}
