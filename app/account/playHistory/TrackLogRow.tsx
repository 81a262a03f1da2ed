import { Utils } from '@/framework';
import type { TrackPlayLogEntity } from '../records/TrackPlayLogEntity';
import { PlayLogRow } from '../widgets/PlayLogRow';
import type { PlayHistoryEvents } from './PlayHistoryEvents';

interface TrackLogRowProps {
  track: TrackPlayLogEntity;
  pushTitle: string;
  /** The list shows one day: the time tells the plays apart. */
  showTime?: boolean;
  onPlay: (...play: PlayHistoryEvents['onPushToPhonePlay']) => void;
  onPush: (...push: PlayHistoryEvents['onPushToDevicePlay']) => void;
}

const describe = ({ playPercent, repeat, appName }: TrackPlayLogEntity): string =>
  [playPercent > 0 && `播放${playPercent}%`, `播放${repeat}遍`, appName].filter(Boolean).join('｜');

export const TrackLogRow = ({ track, pushTitle, showTime = false, onPlay, onPush }: TrackLogRowProps) => (
  <PlayLogRow
    time={showTime ? Utils.formatDateString(track.start, 'HH:mm') : undefined}
    coverUrl={track.coverUrl}
    name={track.name}
    detail={describe(track)}
    pushTitle={track.playable ? pushTitle : undefined}
    onPress={() => onPlay([track.original ?? {}], track.playable)}
    onPush={() => onPush([track.pushRecord], 0, 0)}
  />
);
