import type { Id } from '../records/Id';
import { getHost } from './Host';
import type { Guide, GuideManagerModule } from './HostModules';
import { hostCalls } from './hostCalls';

const { command, ask, has } = hostCalls<GuideManagerModule>('GuideManager', () => getHost().modules.GuideManager);
const checkGuidePrecondition = ask('checkGuidePrecondition', false, 1);
const prepareGuide = command('prepareGuide', 2);
const executeNoviceGuide = command('executeNoviceGuide', 4);

const ignore = () => undefined;

/** The novice guides: the host draws them over the app and knows which of them the user has seen. */
export const GuideManager = {
  checkGuidePrecondition: (guideId: Id): Promise<boolean> => checkGuidePrecondition(Number(guideId)),
  prepareGuide: (guideId: Id, points?: number | null): void => prepareGuide(Number(guideId), points ?? 0),

  /** Calls one of the two: a guide is due on this page, or there is none, also because the host knows no guides. */
  executeNoviceGuide(
    pageCode: string,
    options: Record<string, unknown>,
    onGuide: (guide: Guide) => void,
    onNone: () => void = ignore,
  ): void {
    if (has('executeNoviceGuide')) executeNoviceGuide(pageCode, options, onGuide, onNone);
    else onNone();
  },

  showGuideView: command('showGuideView', 3),
  showCompleteGuideView: command('showCompleteGuideView', 1),
  interruptGuide: command('interruptGuide'),
};
