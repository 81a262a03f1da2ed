/*
 * Gathers the calls for simple mode by adding its own to the shared simpleModeCalls. Each call
 * builds its address with getUserApi at the time it is made. The shared calls are spread first, so
 * a member below would replace a shared one of the same name.
 */
import { simpleModeCalls } from '@/domain/deviceSettings/deviceSettingCalls';
import { getUserApi } from '@/framework/http/addresses';
import { getIfAny, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { QuickEntry } from '../records/QuickEntry';
import type { SimpleModeApp } from '../records/SimpleModeApp';
import type { SimpleModeResourceTypeItem } from '../records/SimpleModeResourceTypeItem';
import { minimalModePaths } from './minimalModePaths';

/** What a device in simple mode offers: content, quick entries and apps. */
export const MinimalModeApi = {
  ...simpleModeCalls,
  // Deletes with a POST, and the uid goes into the path: 5 gives
  // resources-app/minimal-mode/resource/5/delete.
  deleteCustomResource: (uid: Id) => post(getUserApi(minimalModePaths.DELETE_RESOURCE, { uid })),
  /** Where new content can come from. */
  getResourceTypes: () => getIfAny<Sent<SimpleModeResourceTypeItem>[]>(getUserApi(minimalModePaths.RESOURCE_TYPES)),

  // An entry is switched later by its `code`, through postQuickEntryHide.
  getQuickEntryList: () => getIfAny<Sent<QuickEntry>[]>(getUserApi(minimalModePaths.QUICK_ENTRIES)),
  /** Shows or hides the entry. */
  postQuickEntryHide: (entry: { code: string; enable: boolean }) =>
    post(getUserApi(minimalModePaths.UPDATE_QUICK_ENTRY), entry),

  getAppList: () => getIfAny<Sent<SimpleModeApp>[]>(getUserApi(minimalModePaths.APPS)),
  // Takes the state that the app shall have, not a toggle, so sending it twice asks for the same.
  postAppState: (app: { entranceId: Id; simpleShow: boolean }) => post(getUserApi(minimalModePaths.UPDATE_APP), app),
};
