import type { GuideManagerModule } from '@/framework/host/HostModules';
import type { Simulation } from './Simulation';

async function findGuide(pageCode: string): Promise<number | string | undefined> {
  const { areas } = await import('../areas/areas');
  return areas.find(({ guides }) => guides && pageCode in guides)?.guides?.[pageCode];
}

/** Most users have seen all novice guides. A new one is led through each page once. */
export function createGuideManager({ world, phone }: Simulation): GuideManagerModule {
  const completed = new Set<unknown>();

  async function run(pageCode: string, ...[onGuide, onNone]: [(uid: number | string) => void, () => void]) {
    const uid = world.isNewUser ? await findGuide(pageCode) : undefined;
    if (uid === undefined || completed.has(uid)) onNone();
    else onGuide(uid);
  }

  return {
    checkGuidePrecondition: async (guideId) => world.isNewUser && !completed.has(guideId),
    // Guides are due as soon as their page opens.
    prepareGuide: () => {},
    executeNoviceGuide: (pageCode, _options, onGuide, onNone) =>
      void run(pageCode, (uid) => onGuide({ guide: { uid } }), onNone),
    showGuideView: (_guide, steps, onDone) => phone.change({ guide: { steps, onDone } }),
    showCompleteGuideView({ guide: { uid } }) {
      completed.add(uid);
      phone.change({ guide: null });
      phone.showToast('你已经学会啦！');
    },
    interruptGuide: () => phone.change({ guide: null }),
  };
}
