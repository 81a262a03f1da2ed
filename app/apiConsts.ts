import { getApi, getUserApi } from '@/framework/http/addresses';
import { uploadPaths } from '@/framework/transfer/uploadPaths';
import { bookPaths } from './content/api/bookPaths';
import { contentPaths } from './domain/albums/contentPaths';
import { pairingPaths } from './domain/bluetooth/pairingPaths';
import { settingPaths } from './domain/deviceSettings/api/settingPaths';
import { accountPaths } from './domain/families/accountPaths';
import { earProtectionPaths } from './domain/parentRules/earProtectionPaths';
import { guardPaths } from './domain/parentRules/guardPaths';
import { commonPaths } from './domain/shared/commonPaths';
import { schedulePaths } from './domain/weekPlan/schedulePaths';
import { edifyPaths } from './edify/api/paths';
import { dataPlanPaths } from './phone/dataPlan/paths';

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

  getApi,
  getUserApi,
};
