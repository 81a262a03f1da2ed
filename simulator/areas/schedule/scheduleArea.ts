/*
 * Joins the schedule answers, a scenario with paused schedules, example parameters and the host's
 * album page into one area of the simulator.
 */
import { rulesOf } from '../guard/rules';
import type { SimulatedArea } from '../SimulatedArea';
import { answerPickers } from './answerPickers';
import { answerSchedules } from './answerSchedules';
import { TrackPicker } from './TrackPicker';

export const scheduleArea = {
  answers: [answerSchedules, answerPickers],
  scenarios: {
    /** For the holidays. */
    'schedules-paused': (world) => {
      // A negative stamp never runs out, so today's schedules stay paused until the rule is
      // changed; a time in seconds would end by itself.
      rulesOf(world, world.currentDeviceId).schedulePauseDeadlineStamp = -1;
    },
  },
  exampleParams: {
    ScheduleDetails: { type: 'my_collect_album', uid: 4101, name: '森林里的小故事' },
    ScheduleAlbumList: { uid: 71 },
    ScheduleRepeatAlbumList: { uid: 21, catId: 3, title: '儿歌' },
  },
  nativePages: { MineAlbumHome: { title: '我的专辑', Content: TrackPicker } },
} satisfies SimulatedArea;
