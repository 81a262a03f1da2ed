import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { GroupErrorMakView } from '@/widgets/basic/GroupErrorMakView';
import type { AlbumPlayLogEntity } from '../../records/AlbumPlayLogEntity';
import type { PushRecord } from '../../records/PushRecord';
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
  onTrackPress: (track: TrackPlayLogEntity) => void;
  onAlbumPress: (album: AlbumPlayLogEntity) => void;
  onPush: (record: PushRecord, albumId: number) => void;
}

const TABS: readonly [PlayHistoryType, string][] = [
  ['track', '音频'],
  ['album', '专辑'],
];

function describeTrack({ playPercent, appName }: TrackPlayLogEntity): string {
  return (playPercent > 0 ? `播放${playPercent}% |` : '') + appName;
}

/** What the device has played lately. */
export function PlayHistoryCard(props: PlayHistoryCardProps) {
  const { type, tracks, albums, onPush } = props;
  const pushTitleOf = ({ playable }: { playable: boolean }) => (playable ? props.pushTitle : undefined);

  const rows: ReactNode[] | undefined =
    type === 'track'
      ? tracks.map((track, index) => (
          <PlayLogRow
            // oxlint-disable-next-line react/no-array-index-key -- a track can have been played more than once
            key={index}
            coverUrl={track.coverUrl}
            name={track.name}
            detail={describeTrack(track)}
            pushTitle={pushTitleOf(track)}
            onPress={() => props.onTrackPress(track)}
            onPush={() => onPush(track.pushRecord, 0)}
          />
        ))
      : albums?.map((album, index) => (
          <PlayLogRow
            // oxlint-disable-next-line react/no-array-index-key -- an album can have been played more than once
            key={index}
            coverUrl={album.coverUrl}
            name={album.name}
            detail={`播放至"${album.lastPlayTrack?.name ?? ''}"`}
            pushTitle={pushTitleOf(album)}
            onPress={album.hasPage ? () => props.onAlbumPress(album) : undefined}
            onPush={() => onPush(album.pushRecord, album.albumId)}
          />
        ));
  return (
    <HomeCard title="播放记录" onLinkPress={props.onLinkPress}>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {TABS.map(([tab, title]) => (
          <Button
            key={tab}
            accessibilityRole="tab"
            accessibilityLabel={title}
            aria-selected={tab === type}
            style={[styles.tab, tab === type && styles.activeTab]}
            onPress={() => props.onTypeChange(tab)}
          >
            <Text noFit style={[styles.tabTitle, tab === type && styles.activeTabTitle]}>
              {title}
            </Text>
          </Button>
        ))}
      </View>
      <View style={styles.rows}>{rows?.length === 0 ? <GroupErrorMakView style={styles.empty} /> : rows}</View>
    </HomeCard>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', gap: 10, paddingHorizontal: 15, paddingBottom: 4 },
  tab: {
    width: 64,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
  activeTab: { backgroundColor: '#FFF1CC' },
  tabTitle: { fontSize: 13, color: ViewProps.COLOR_BODY_MINOR },
  activeTabTitle: { fontWeight: '600', color: '#C98600' },
  rows: { paddingHorizontal: 15, paddingBottom: 6 },
  empty: { height: 'auto', paddingVertical: 24 },
});
