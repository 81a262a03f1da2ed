import { getHost } from './Host';
import type { GuideManagerModule } from './HostModules';
import { hostCalls } from './hostCalls';

const { command, ask } = hostCalls<GuideManagerModule>('GuideManager', () => getHost().modules.GuideManager);

/** The novice guides: the host draws them over the app and knows which of them the user has seen. */
export const GuideManager = {
  checkGuidePrecondition: ask('checkGuidePrecondition', false),
  prepareGuide: command('prepareGuide'),
  executeNoviceGuide: command('executeNoviceGuide'),
  showGuideView: command('showGuideView'),
  showCompleteGuideView: command('showCompleteGuideView'),
  interruptGuide: command('interruptGuide'),
};
