/*
 * Holds calls for searching, albums, tracks and uploads, which `CoinApi` and `PayRecordApi` spread
 * into their own objects. Most build an address from a shared path and pass it to a request
 * helper; the sound upload instead wraps a callback in a promise.
 */
import { getArticle } from '@/domain/articles/getArticle';
import { commonPaths } from '@/domain/shared/commonPaths';
import { getCommonIds, getUserApi } from '@/framework/http/addresses';
import type { Failure } from '@/framework/http/Failure';
import { fillTemplate } from '@/framework/http/fillTemplate';
import { oldGet, oldPost, oldPostQuestion } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import { qiniuUpload } from '@/framework/transfer/qiniuUpload';
import { uploadPaths } from '@/framework/transfer/uploadPaths';
import { formatQueryString, type QueryParams } from '@/framework/utils/queryString';

/**
 * Makes a search call for one path. `query` is spread last, so a `q` in it replaces `text`.
 */
const search = (path: string) => (text: string, query?: QueryParams) =>
  oldGet(getUserApi(path, {}, { q: text, ...query }));

interface SoundToUpload {
  file: string;
  length: number;
}

/** Calls that several API objects offer beside their own. */
export const generalCalls = {
  getUserInfo: async () => oldGet(getUserApi(commonPaths.USER_INFO)),

  getSearchAlbum: search(commonPaths.APP_SEARCH_ALBUM),
  getSearchTrack: search(commonPaths.APP_SEARCH_TRACK),
  getSearchAll: search(commonPaths.APP_SEARCH),

  postTrackToAlbum: async (albumId: Id, body: object) =>
    oldPost(getUserApi(commonPaths.INSERT_TRACK_TO_ALBUM, { albumId }), body),
  postRecordTrack: async (albumId: Id, body: object) =>
    oldPost(getUserApi(commonPaths.TRACK_RECORD_CREATE, { albumId }), body),

  // Both values go into the query; the path has no places to fill.
  getQrCodeImage: (type: Id, typeId: Id) => oldGet(getUserApi(commonPaths.SHARE_RQCODE_IMAGE, {}, { type, typeId })),

  /** Who asks stands only in the path. */
  getGroupAlbums: async (vendor: Id, query?: QueryParams) =>
    oldGet(
      formatQueryString(fillTemplate(commonPaths.GROUP_ALBUMS, { userId: 0, deviceId: 0, ...(await getCommonIds()) }), {
        ...query,
        vendor,
      }),
    ),
  /** Who asks can't be overridden. */
  getAlbumTracks: async (albumId: Id, query?: QueryParams) =>
    oldGet(
      formatQueryString(fillTemplate(commonPaths.GROUP_ALBUM_TRACKS, { albumId }), {
        ...query,
        ...(await getCommonIds()),
      }),
    ),
  getTrackDetail: (trackId: Id) => oldGet(getUserApi(commonPaths.GROUP_TRACK_DETAIL, { trackId })),
  getEssayHtml: getArticle,

  postAudioToken: () => oldPostQuestion(getUserApi(uploadPaths.AUDIO_TOKEN)),
  postImageToken: () => oldPostQuestion(getUserApi(uploadPaths.IMAGE_TOKEN)),
  postImage: async (): Promise<void> => {},
  // Turns the callback of the upload into a promise that settles once the callback is called.
  postAudio: (key: string, token: string, { file, ...options }: SoundToUpload) =>
    new Promise((resolve, reject) => {
      // The uploader wants the file under `path`: `{ file: 'a.mp3', length: 3 }` is passed as `{
      // length: 3, path: 'a.mp3' }`.
      qiniuUpload.uploadSoundToQiniu(key, token, { ...options, path: file }, (error, answer) => {
        // An error counts before the answer's own code; a code of 0 or none at all means success.
        const code = (error ?? answer?.errCode) as Failure['code'];
        // Rejects in the shape of a `Failure`. An empty `msg` gets the general text too, because
        // of `||`.
        if (code) reject({ code, msg: answer?.msg || '网络出错了' } satisfies Failure);
        else resolve(answer);
      });
    }),
};
