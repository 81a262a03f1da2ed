/*
 * Lists, creates, changes, selects and deletes the dials, and reads the contents that can be put
 * on them. Two kinds of id run through the calls: those for an existing dial of the baby take
 * babyDialId, those for defaults and content tags take dialId. Both have the type Id, so the
 * compiler won't notice when they are mixed up.
 */
import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post, postQuestion, remove } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { DialContentSetting } from '../records/DialContentSetting';
import type { DialContentTagTree, DialContentType, DialContentTypeContent } from '../records/DialContentType';
import type { DialDetail, DialPlaces } from '../records/DialDetail';
import { settingPaths } from './settingPaths';

interface DialEntry {
  babyDialId: Id;
  name?: string;
}

/** The dials of the device's screen. `babyDialId` is a dial of the baby, `dialId` a type of dial. */
export const dialCalls = {
  postClockDialSort: (body: object) => post(getUserApi(settingPaths.POST_CLOCK_DIAL_SORT), body),
  getClockDialList: () => getIfAny<DialEntry[]>(getUserApi(settingPaths.GET_CLOCK_DIAL_LIST)),
  // The id in the address says it all, so no body is sent.
  postClockDialSelect: (babyDialId: Id) => post(getUserApi(settingPaths.POST_CLOCK_DIAL_SELECT, { babyDialId })),
  getClockDialSettings: (babyDialId: Id) =>
    get<Sent<DialDetail>>(getUserApi(settingPaths.GET_CLOCK_DIAL_SETTINGS, { babyDialId })),
  getClockDialPositions: () => get<Sent<DialPlaces>>(getUserApi(settingPaths.GET_CLOCK_DIAL_POSITIONS)),
  // The dial is named by the address, and the body holds only what to set; postDialCreate has no
  // id to give yet.
  postClockDialUpdate: (babyDialId: Id, body: object) =>
    post(getUserApi(settingPaths.POST_CLOCK_DIAL_UPDATE, { babyDialId }), body),
  // The rows are wrapped in `list`, which may be missing, as may the whole answer.
  getClockContentList: () =>
    getIfAny<{ list?: Sent<DialContentType>[] }>(getUserApi(settingPaths.GET_CLOCK_CONTENT_LIST)),
  getClockContentTags: (dialId: Id) =>
    getIfAny<{ list?: Sent<DialContentType>[] }>(getUserApi(settingPaths.GET_CLOCK_CONTENT_TAGS, { dialId })),
  // Differs from getClockContentTags by `activity`, sent as activity=1 to get all tags, and by
  // answering a tree rather than a list.
  getClockContentTagTree: (dialId: Id) =>
    get<Sent<DialContentTagTree>>(getUserApi(settingPaths.GET_CLOCK_CONTENT_TAGS_TREE, { dialId }, { activity: 1 })),
  // Sends a real DELETE without a body: 5 gives dcenter-app/clock-dials/5.
  deleteClockDial: (babyDialId: Id) => remove(getUserApi(settingPaths.DELETE_CLOCK_DIAL, { babyDialId })),
  // Asks by the type of dial, so it works before the baby has such a dial; getClockDialSettings
  // reads an existing one.
  getClockDialDefaultSetting: (dialId: Id) =>
    get<Sent<DialContentSetting>>(getUserApi(settingPaths.GET_CLOCK_DIAL_DEFAULT_SETTING, { dialId })),
  postDialCreate: (body: object) => post(getUserApi(settingPaths.POST_CLOCK_DIAL_CREATE), body),
  /** The collections to choose from. */
  postClockDialCollections: () =>
    postQuestion<{ datas?: Sent<DialContentTypeContent>[] }>(getUserApi(settingPaths.POST_CLOCK_DIAL_COLLECTIONS)),
};
