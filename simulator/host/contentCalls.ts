/*
 * Steers two players: `player` is the phone's own, while pushes go through `playOnDevice` to the
 * current device and end in a toast. Two of the calls hand their content to the areas for English
 * and courses instead, whose code is loaded only when they are called.
 */
import type { ContentCalls } from '@/framework/host/HostModules';
import { findPushed } from '../device/findPushed';
import { playOnDevice } from '../device/playOnDevice';
import type { Report } from './Report';
import type { Simulation } from './Simulation';

/** What is played on the phone and what is sent to the device. */
export function createContentCalls(simulation: Simulation, reports: Report[]): ContentCalls {
  const { world, phone, player } = simulation;
  const openPlayer = () => {
    // Read on opening, so the page shows what the player holds by then; `doOpenNativePlayerCenter`
    // therefore starts the player first.
    const { tracks, index } = player;
    phone.openNative({ code: 'PlayerCenter', params: { tracks, index } });
  };
  // The second text appears when `playOnDevice` answers false, that is, without a current device
  // that is online.
  const push = (tracks: readonly object[], index = 0) =>
    phone.showToast(playOnDevice(world, tracks, index) ? '推送成功' : '设备已离线');

  return {
    doOpenNativePlayerCenter({ tracks, index = 0, isOpen }) {
      player.play(tracks, index);
      if (isOpen) openPlayer();
    },
    openNativePlayerWithoutTraces: openPlayer,
    pauseMusic: () => player.stop(),
    getPlayingTrackId: (callback) => callback(player.playingId),
    // `index` counts from 0: index 2 of 10 tracks reads 第 3 首，共 10 首.
    showTrackOptionsDialog: (index, trackIds) =>
      phone.showDialog('曲目', `第 ${index + 1} 首，共 ${trackIds.length} 首`, [
        { title: '取消' },
        {
          title: '推送设备',
          onPress: () =>
            push(
              trackIds.map((uid) => ({ uid })),
              index,
            ),
        },
      ]),
    collectTracksToAlbum: (trackIds) => phone.openNative({ code: 'CollectToAlbum', params: { trackIds } }),

    pushTracksToDevice: ({ tracks }, index) => push(tracks as object[], index),
    // The first area that finds tracks for the content decides what is pushed; if none does, the
    // content itself goes out as a single record.
    pushCompilationsToDevice: (content) =>
      void findPushed(world, 'pushCompilationsToDevice', content).then((tracks) => push(tracks)),
    // The uids come as an array or as its JSON text; both end up as an array.
    sendLetterCardToDevice: (uids, kind) =>
      void import('../areas/english/studyLog').then(({ studyPushed }) =>
        studyPushed(world, typeof uids === 'string' ? (JSON.parse(uids) as number[]) : uids, kind),
      ),
    pushCourseUpdateInformation: (courseId) =>
      void import('../areas/memoro/CourseBook').then(({ courseBookOf }) =>
        courseBookOf(world, world.currentBabyId).hear(Number(courseId)),
      ),
    doTrackBookCauseEvent: (...args) => reports.push({ name: 'doTrackBookCauseEvent', args }),
  };
}
