/*
 * Lists the recent tracks or albums of the device, whichever the type switch has chosen. The card
 * keeps no state: the choice comes in as type and a change goes out through onTypeChange. Presses
 * on the rows go out through the callbacks for playing, pushing and jumping.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { AlbumLogRow } from '../../playHistory/AlbumLogRow';
import type { PlayHistoryEvents } from '../../playHistory/PlayHistoryEvents';
import { TypeSwitch } from '../../playHistory/TypeSwitch';
import type { AlbumPlayLogEntity } from '../../records/AlbumPlayLogEntity';
import type { TrackPlayLogEntity } from '../../records/TrackPlayLogEntity';
import { PlayLogRow } from '../../widgets/PlayLogRow';
import type { PlayHistoryType } from '../DeviceHomeState';
import { HomeCard } from '../HomeCard';

interface PlayHistoryCardProps {
  type: PlayHistoryType;
  tracks: readonly TrackPlayLogEntity[];
  /** Missing until they have arrived. */
  albums?: readonly AlbumPlayLogEntity[];
  pushTitle: string;
  onTypeChange: (type: PlayHistoryType) => void;
  onLinkPress: () => void;
  /**
   * The rest parameters take their tuples from PlayHistoryEvents, so these callbacks change along
   * with the events declared there.
   */
  onJump: (...jump: PlayHistoryEvents['onJump']) => void;
  onPlay: (...play: PlayHistoryEvents['onPushToPhonePlay']) => void;
  onPush: (...push: PlayHistoryEvents['onPushToDevicePlay']) => void;
}

/**
 * Puts the progress before the app's name: 40 percent gives "播放40% |" and then the name. At 0 the
 * name stands alone.
 */
function describeTrack({ playPercent, appName }: TrackPlayLogEntity): string {
  return (playPercent > 0 ? `播放${playPercent}% |` : '') + appName;
}

/** What the device has played lately. */
export function PlayHistoryCard(props: PlayHistoryCardProps) {
  const { type, tracks, albums, pushTitle, onJump, onPlay, onPush } = props;

  // A track that isn't playable gets no push title, but its row can still be pressed: onPlay is
  // told by its second argument. The push sends a list with this one record.
  const renderTrack = (track: TrackPlayLogEntity, index: number): ReactNode => {
    const { trackId: uid, name, coverUrl, albumId, playable } = track;
    return (
      <PlayLogRow
        key={index}
        coverUrl={coverUrl}
        name={name}
        detail={describeTrack(track)}
        pushTitle={playable ? pushTitle : undefined}
        onPress={() => onPlay([{ uid, name, coverUrl, albumId }], playable)}
        onPush={() => onPush([track.pushRecord], 0, 0)}
      />
    );
  };
  const renderAlbum = (album: AlbumPlayLogEntity, index: number): ReactNode => (
    <AlbumLogRow key={index} album={album} pushTitle={pushTitle} onJump={onJump} onPush={onPush} />
  );

  // Albums that haven't arrived leave rows undefined, and nothing is drawn below the switch. Only
  // a list that is there and has no entries shows the Empty widget.
  const rows = type === 'track' ? tracks.map(renderTrack) : albums?.map(renderAlbum);
  return (
    <HomeCard title="播放记录" onLinkPress={props.onLinkPress}>
      <View style={styles.content}>
        <View style={styles.types}>
          <TypeSwitch type={type} onChange={props.onTypeChange} />
        </View>
        {rows?.length === 0 ? <Empty /> : rows}
      </View>
    </HomeCard>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: ViewProps.SPACE, paddingBottom: 6 },
  types: { alignItems: 'flex-start', paddingBottom: 4 },
});
