import { getApi, getUserApi } from '@/framework/http/addresses';
import { uploadPaths } from '@/framework/transfer/uploadPaths';
import { chatPaths } from './chat/api/paths';
import { bookPaths } from './content/api/bookPaths';
import { contentPaths } from './domain/albums/contentPaths';
import { pairingPaths } from './domain/bluetooth/pairingPaths';
import { settingPaths } from './domain/deviceSettings/api/settingPaths';
import { accountPaths } from './domain/families/accountPaths';
import { netDiskPaths } from './domain/netDisk/netDiskPaths';
import { earProtectionPaths } from './domain/parentRules/earProtectionPaths';
import { guardPaths } from './domain/parentRules/guardPaths';
import { commonPaths } from './domain/shared/commonPaths';
import { schedulePaths } from './domain/weekPlan/schedulePaths';
import { edifyPaths } from './edify/api/paths';
import { englishPaths } from './english/api/paths';
import { difficultyPaths } from './english/difficulty/api/paths';
import { memoryCoursePaths } from './english/memorycourses/api/paths';
import { groupPaths } from './groups/api/paths';
import { growthMapPaths } from './growthmap/api/paths';
import { dataPlanPaths } from './phone/dataPlan/paths';
import { recordNotePaths } from './recordnote/api/paths';
import { storePaths } from './store/api/paths';

/** Every address of the maker's server, each area with a table of its own. */
export const ApiConsts = {
  ...uploadPaths,
  ...commonPaths,
  ...pairingPaths,
  ...accountPaths,
  ...dataPlanPaths,
  ...settingPaths,
  ...earProtectionPaths,
  ...guardPaths,
  ...contentPaths,
  ...bookPaths,
  ...schedulePaths,
  ...edifyPaths,
  ...groupPaths,
  ...chatPaths,
  ...netDiskPaths,
  ...storePaths,
  ...englishPaths,
  ...memoryCoursePaths,
  ...difficultyPaths,
  ...recordNotePaths,
  ...growthMapPaths,

  getApi,
  getUserApi,
};
