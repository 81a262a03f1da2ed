import { getUserApi } from '@/framework/http/addresses';
import { getIfAny, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { SimpleModeResource } from '../SimpleModeResource';
import { minimalModePaths } from './minimalModePaths';

/** What a device in simple mode offers: content, quick entries and apps. */
export const MinimalModeApi = {
  getCustomResourceList: () => getIfAny<object[]>(getUserApi(minimalModePaths.RESOURCES)),
  /** `attr` only names where a folder of the net disk lies. */
  postAddSimpleModeResource: (
    resource: Pick<SimpleModeResource, 'name' | 'sourceType' | 'sourceId'> & Partial<Pick<SimpleModeResource, 'attr'>>,
  ) => post(getUserApi(minimalModePaths.ADD_RESOURCE), resource),
  deleteCustomResource: (uid: Id) => post(getUserApi(minimalModePaths.DELETE_RESOURCE, { uid })),
  /** Where new content can come from. */
  getResourceTypes: () => getIfAny<object[]>(getUserApi(minimalModePaths.RESOURCE_TYPES)),

  getQuickEntryList: () => getIfAny<object[]>(getUserApi(minimalModePaths.QUICK_ENTRIES)),
  /** Shows or hides the entry. */
  postQuickEntryHide: (entry: { code: string; enable: boolean }) =>
    post(getUserApi(minimalModePaths.UPDATE_QUICK_ENTRY), entry),

  getAppList: () => getIfAny<object[]>(getUserApi(minimalModePaths.APPS)),
  postAppState: (app: { entranceId: Id; simpleShow: boolean }) => post(getUserApi(minimalModePaths.UPDATE_APP), app),
};
