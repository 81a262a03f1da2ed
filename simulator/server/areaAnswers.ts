import { answerAccount } from '../areas/account/families';
import { answerAwards } from '../areas/account/awards';
import { answerCancellation } from '../areas/account/cancellation';
import { answerComments } from '../areas/common/comments';
import { answerCommon } from '../areas/common/commonAnswers';
import { answerDeviceHome } from '../areas/account/deviceHome';
import { answerFamilySettings } from '../areas/account/familySettings';
import { answerGuardConfig } from '../areas/guard/guardConfig';
import { answerNfcCards } from '../areas/account/answerNfcCards';
import { answerPairing } from '../areas/pairing/binding';
import { answerPlayHistory } from '../areas/account/playHistory';
import type { SimulatedServer } from './SimulatedServer';
import { answerSettings } from '../areas/settings/settingPages';
import { answerSettingValues } from '../areas/settings/settingValues';
import { answerUploads } from './uploads';

/** What each area of the app asks the server, one file of answers for each. */
export const areaAnswers: ((server: SimulatedServer) => void)[] = [
  answerUploads,
  answerPairing,
  answerComments,
  answerCommon,
  answerAccount,
  answerFamilySettings,
  answerAwards,
  answerCancellation,
  answerDeviceHome,
  answerSettingValues,
  answerGuardConfig,
  answerPlayHistory,
  answerNfcCards,
  answerSettings,
];
