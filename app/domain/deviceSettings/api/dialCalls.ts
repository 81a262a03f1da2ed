import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post, postQuestion, remove } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import { settingPaths } from './settingPaths';

/** The dials of the device's screen. `babyDialId` is a dial of the baby, `dialId` a type of dial. */
export const dialCalls = {
  postClockDialSort: (body: object) => post(getUserApi(settingPaths.POST_CLOCK_DIAL_SORT), body),
  getClockDialList: () => getIfAny<object[]>(getUserApi(settingPaths.GET_CLOCK_DIAL_LIST)),
  postClockDialSelect: (babyDialId: Id) => post(getUserApi(settingPaths.POST_CLOCK_DIAL_SELECT, { babyDialId })),
  getClockDialSettings: (babyDialId: Id) =>
    get<object>(getUserApi(settingPaths.GET_CLOCK_DIAL_SETTINGS, { babyDialId })),
  getClockDialPositions: () => get<object>(getUserApi(settingPaths.GET_CLOCK_DIAL_POSITIONS)),
  postClockDialUpdate: (babyDialId: Id, body: object) =>
    post(getUserApi(settingPaths.POST_CLOCK_DIAL_UPDATE, { babyDialId }), body),
  getClockContentList: () => getIfAny<{ list?: object[] }>(getUserApi(settingPaths.GET_CLOCK_CONTENT_LIST)),
  getClockContentTags: (dialId: Id) =>
    getIfAny<{ list?: object[] }>(getUserApi(settingPaths.GET_CLOCK_CONTENT_TAGS, { dialId })),
  getClockContentTagTree: (dialId: Id) =>
    get<object>(getUserApi(settingPaths.GET_CLOCK_CONTENT_TAGS_TREE, { dialId }, { activity: 1 })),
  deleteClockDial: (babyDialId: Id) => remove(getUserApi(settingPaths.DELETE_CLOCK_DIAL, { babyDialId })),
  getClockDialDefaultSetting: (dialId: Id) =>
    get<object>(getUserApi(settingPaths.GET_CLOCK_DIAL_DEFAULT_SETTING, { dialId })),
  postDialCreate: (body: object) => post(getUserApi(settingPaths.POST_CLOCK_DIAL_CREATE), body),
  /** The collections to choose from. */
  postClockDialCollections: () =>
    postQuestion<{ datas?: object[] }>(getUserApi(settingPaths.POST_CLOCK_DIAL_COLLECTIONS)),
};
