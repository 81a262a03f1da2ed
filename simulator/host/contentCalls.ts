import type { ContentCalls } from '@/framework/host/HostModules';
import type { Report } from './Report';
import type { Simulation } from './Simulation';

type Uid = string | number | undefined;

/** What is played on the phone and what is sent to the device. */
export function createContentCalls({ phone, emit }: Simulation, reports: Report[]): ContentCalls {
  let playing: Uid;
  const play = (uid: Uid) => {
    if (uid === playing) return;
    playing = uid;
    emit('musicPlayerSubscription', { uid });
  };
  const confirmPush = () => phone.showToast('推送成功');

  return {
    doOpenNativePlayerCenter({ tracks, index = 0, isOpen }) {
      play(tracks[index]?.uid);
      if (isOpen) phone.openNative({ code: 'PlayerCenter', params: { tracks, index } });
    },
    openNativePlayerWithoutTraces: () => phone.openNative({ code: 'PlayerCenter' }),
    pauseMusic: () => play(undefined),
    getPlayingTrackId: (callback) => callback(playing),
    showTrackOptionsDialog: (index, trackIds) =>
      phone.showDialog('曲目', `第 ${index + 1} 首，共 ${trackIds.length} 首`, [
        { title: '取消' },
        { title: '推送设备', onPress: confirmPush },
      ]),
    collectTracksToAlbum: (trackIds) => phone.openNative({ code: 'CollectToAlbum', params: { trackIds } }),

    pushTracksToDevice: confirmPush,
    pushCompilationsToDevice: confirmPush,
    // The app says so itself.
    sendLetterCardToDevice: () => {},
    pushCourseUpdateInformation: () => {},
    doTrackBookCauseEvent: (...args) => reports.push({ name: 'doTrackBookCauseEvent', args }),
  };
}
