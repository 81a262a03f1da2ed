/*
 * Gathers the requests for level profiles, for pages of words and grammar, and for the device's
 * power mode. Tracks, albums and punch courses are asked in the same way, so two helpers build the
 * address and send the request, and most methods only name a path and its id. Entries come back as
 * plain objects, whose shape is left to the callers.
 */
import { commonPaths } from '@/domain/shared/commonPaths';
import { getUserApi } from '@/framework/http/addresses';
import type { TemplateValues } from '@/framework/http/fillTemplate';
import { get, getIfAny, oldGet, postQuestion } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';

interface DevicePower {
  /** The device has a power-saving mode that can be shown. */
  display?: boolean;
  powerSaving?: boolean;
}

/** A part of a list, as the server sends it. */
interface LevelPage {
  /**
   * May be missing or null, so callers have to cover both before they go through it.
   */
  datas?: object[] | null;
}

/**
 * `Path` keeps the literal type of the path, so that `values` is typed by the very path it fills.
 */
const getProfile = <Path extends string>(path: Path, values: TemplateValues<Path>) =>
  get<object>(getUserApi(path, values));

/**
 * `limit` and `offset` are passed apart from the path's own values. The caller moves `offset` on,
 * as nothing is remembered between calls.
 */
const getPage = <Path extends string>(path: Path, values: TemplateValues<Path>, limit: number, offset: number) =>
  getIfAny<LevelPage>(getUserApi(path, values, { limit, offset }));

/** How hard the English of a track, an album or a punch course is, and the power mode of the current device. */
export const DeviceLevelApi = {
  // As the function is async, an error while the address is built also arrives as a rejected
  // promise.
  getDevicePower: async () => oldGet<DevicePower>(getUserApi(commonPaths.GET_DEVICE_POWER)),

  getTrackLevelProfile: (trackId: Id) => getProfile(commonPaths.GET_TRACK_LEVEL_PROFILE, { trackId }),
  getAlbumLevelProfile: (uid: Id) => getProfile(commonPaths.GET_ALBUM_LEVEL_PROFILE, { uid }),
  getPunchLevelProfile: (courseId: Id) => getProfile(commonPaths.GET_PUNCH_LEVEL_PROFILE, { courseId }),

  // Both numbers have the same type, so the compiler won't notice if they are swapped.
  getTrackGrammarPage: (trackId: Id, limit: number, offset: number) =>
    getPage(commonPaths.GET_TRACK_GRAMMAR_PAGE, { trackId }, limit, offset),

  getTrackWordPage: (trackId: Id, limit: number, offset: number) =>
    getPage(commonPaths.GET_TRACK_WORD_PAGE, { trackId }, limit, offset),

  getAlbumWordPage: (uid: Id, limit: number, offset: number) =>
    getPage(commonPaths.GET_ALBUM_WORDS_PAGE, { uid }, limit, offset),

  getPunchGrammarPage: (courseId: Id, limit: number, offset: number) =>
    getPage(commonPaths.GET_PUNCH_GRAMMAR_PAGE, { courseId }, limit, offset),

  getPunchWordPage: (courseId: Id, limit: number, offset: number) =>
    getPage(commonPaths.GET_PUNCH_WORD_PAGE, { courseId }, limit, offset),

  getAlbumGrammarPage: (uid: Id, limit: number, offset: number) =>
    getPage(commonPaths.GET_ALBUM_GRAMMAR_PAGE, { uid }, limit, offset),

  // The id travels in the body here, not in the address. `contents` can be null or missing.
  postGrammerDetail: (grammarId: Id) =>
    postQuestion<{ contents?: object[] | null }>(getUserApi(commonPaths.POST_KNOWLEDGE_GRAMMAR), { grammarId }),
};
