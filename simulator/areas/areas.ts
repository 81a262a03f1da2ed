/*
 * Collects the simulated areas in one list and derives the names of their scenarios from it. A new
 * area has to be added to the list to be part of either.
 */
import { accountArea } from './account/accountArea';
import { booksArea } from './books/booksArea';
import { chatArea } from './chat/chatArea';
import { commonArea } from './common/commonArea';
import { contentArea } from './content/contentArea';
import { edifyArea } from './edify/edifyArea';
import { englishArea } from './english/englishArea';
import { groupsArea } from './groups/groupsArea';
import { growthMapArea } from './growthmap/growthMapArea';
import { guardArea } from './guard/guardArea';
import { memoroArea } from './memoro/memoroArea';
import { netdiskArea } from './netdisk/netdiskArea';
import { pairingArea } from './pairing/pairingArea';
import { phoneArea } from './phone/phoneArea';
import { recordNoteArea } from './recordnote/recordNoteArea';
import type { SimulatedArea } from './SimulatedArea';
import { scheduleArea } from './schedule/scheduleArea';
import { settingsArea } from './settings/settingsArea';
import { storeArea } from './store/storeArea';

/**
 * As a constant tuple, the list keeps the exact type of each area. Typed as SimulatedArea[] here,
 * it would lose the scenario names that AreaScenario reads.
 */
const all = [
  commonArea,
  pairingArea,
  accountArea,
  phoneArea,
  settingsArea,
  guardArea,
  contentArea,
  booksArea,
  edifyArea,
  scheduleArea,
  groupsArea,
  chatArea,
  netdiskArea,
  storeArea,
  englishArea,
  memoroArea,
  growthMapArea,
  recordNoteArea,
] as const;

/**
 * Gives never for an area without scenarios, which drops out of the union. Extract leaves just the
 * keys that are strings.
 */
type ScenariosOf<Area> = Area extends { scenarios: infer Scenarios } ? Extract<keyof Scenarios, string> : never;

export type AreaScenario = ScenariosOf<(typeof all)[number]>;

/** The simulated side of every area of the app. */
export const areas: readonly SimulatedArea[] = all;
