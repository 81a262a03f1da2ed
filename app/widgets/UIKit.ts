import * as contentDialogs from './facade/contentDialogs';
import * as messageDialogs from './facade/messageDialogs';
import * as pickers from './facade/pickers';
import { showPushTracksToDeviceDialog } from './facade/pushTracks';
import * as shareSheets from './facade/shareSheets';
import * as sheets from './facade/sheets';

/**
 * Every dialog, sheet and picker that a screen opens over itself; the first argument is the screen's controller.
 * A screen shows one dialog and one sheet at a time: another sheet is ignored, another dialog waits for its turn.
 * Each widget is loaded when it is first shown.
 */
export const UIKit = {
  ...messageDialogs,
  ...contentDialogs,
  ...sheets,
  ...pickers,
  ...shareSheets,
  showPushTracksToDeviceDialog,
};
