/*
 * Decides whether a page shows its novice guide and remembers which guides are done. A page code
 * is turned into a guide id, the caller hears the decision through one of two callbacks, and a
 * shown guide stays in the phone's state until it is skipped, completed or interrupted.
 */
import type { GuideManagerModule } from '@/framework/host/HostModules';
import type { Simulation } from './Simulation';

async function listGuides(): Promise<Record<string, number | string>> {
  const { areas } = await import('../areas/areas');
  // Merges the areas' records into one from page code to guide id. If two areas use the same page
  // code, the later one wins.
  return Object.assign({}, ...areas.map(({ guides }) => guides));
}

/** Most users have seen all novice guides, and see one again where a task leads to it. A new one is led through each once. */
export function createGuideManager({ world, phone, emit }: Simulation): GuideManagerModule {
  const completed = new Set<unknown>();
  const prepared = new Set<unknown>();

  async function run(pageCode: string, ...[onGuide, onNone]: [(uid: number | string) => void, () => void]) {
    const uid = (await listGuides())[pageCode];
    // A prepared guide is shown even if it was completed before. After end(5), id 5 is completed
    // and no longer prepared, so the next run calls onNone.
    if (uid !== undefined && (prepared.has(uid) || (world.isNewUser && !completed.has(uid)))) onGuide(uid);
    else onNone();
  }

  function end(uid: number | string): void {
    completed.add(uid);
    prepared.delete(uid);
    phone.change({ guide: null });
  }

  return {
    checkGuidePrecondition: async (guideId) => Object.values(await listGuides()).includes(guideId),
    prepareGuide: (guideId) => void prepared.add(guideId),
    executeNoviceGuide: (pageCode, _options, onGuide, onNone) =>
      void run(pageCode, (uid) => onGuide({ guide: { uid } }), onNone),
    showGuideView: ({ guide: { uid } }, steps, onDone) =>
      phone.change({ guide: { steps, onDone, onSkip: () => end(uid) } }),
    showCompleteGuideView({ guide: { uid } }) {
      end(uid);
      void import('../areas/store/tasks').then(({ finishGuide }) => {
        const data = finishGuide(world, uid);
        // Without data there is no task to report, so neither event goes out. The toast below
        // waits for none of this.
        if (!data) return;
        emit('handleMissionScoreTaskCompleteResult', { data });
        emit('MissionScoreTaskCompleteEvent', {});
      });
      phone.showToast('你已经学会啦！');
    },
    // Only hides the guide. It isn't marked as completed, so it can come up again.
    interruptGuide: () => phone.change({ guide: null }),
  };
}
