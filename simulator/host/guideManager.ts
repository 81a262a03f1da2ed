import type { GuideManagerModule } from '@/framework/host/HostModules';

/** This user has seen all novice guides. */
export const createGuideManager = (): GuideManagerModule => ({
  checkGuidePrecondition: async () => false,
  prepareGuide: () => {},
  executeNoviceGuide: (_pageCode, _options, _onGuide, onNone) => onNone(),
  showGuideView: (_guide, _steps, onDone) => onDone(),
  showCompleteGuideView: () => {},
  interruptGuide: () => {},
});
