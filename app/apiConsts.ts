import { getApi, getUserApi } from '@/framework/http/ApiUtils';
import { uploadPaths } from '@/framework/transfer/uploadPaths';
import { accountPaths } from './account/api/paths';
import { dataPlanPaths } from './account/dataPlan/paths';
import { commonPaths } from './common/api/paths';
import { bookPaths } from './content/api/bookPaths';
import { contentPaths } from './content/api/paths';
import { edifyPaths } from './edify/api/paths';
import { guardPaths } from './guard/api/paths';
import { earProtectionPaths } from './guard/earProtection/paths';
import { pairingPaths } from './pairing/api/paths';
import { schedulePaths } from './schedule/api/paths';
import { settingPaths } from './settings/api/paths';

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
