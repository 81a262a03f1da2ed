import { answerAccount } from './account';
import { answerAwards } from './accountAwards';
import { answerCancellation } from './accountCancellation';
import { answerComments } from './comments';
import { answerCommon } from './common';
import { answerDeviceHome } from './deviceHome';
import { answerFamilySettings } from './familySettings';
import { answerGuardConfig } from './guardConfig';
import { answerNfcCards } from './nfcCards';
import { answerPairing } from './pairing';
import { answerPlayHistory } from './playHistory';
import type { SimulatedServer } from './SimulatedServer';
import { answerSettings } from './settings';
import { answerSettingValues } from './settingValues';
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
