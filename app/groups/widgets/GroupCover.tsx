/*
 * Draws the picture at the top of a group's page and, if the group has a video, a play icon in the
 * middle. Children come last and so lie over both.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { ClockShine } from '@/widgets/basic/ClockShine';
import { ImageView } from '@/widgets/basic/ImageView';
import type { GroupDetailEntity } from '../records/GroupDetailEntity';

interface GroupCoverProps {
  group: GroupDetailEntity;
  /**
   * Called only from the icon, so never for a group without a video.
   */
  onPressPlay: () => void;
  children?: ReactNode;
}

/** The picture at the top of a group's page, or its video. */
export const GroupCover = ({ group, onPressPlay, children }: GroupCoverProps) => (
  <View>
    <ImageView resizeMode="cover" source={G_URI_IMAGE(group.detailHeadUrl)} style={styles.cover} />
    <ClockShine />
    {group.coverVideoUrl ? (
      <View style={styles.playPlace}>
        <ImageView
          accessibilityLabel="播放视频"
          source={G_IMAGE('book_video_play.png')}
          style={styles.play}
          onPress={onPressPlay}
        />
      </View>
    ) : null}
    {children}
  </View>
);

/**
 * The layer that centres the icon covers the whole picture; box-none lets touches beside the icon
 * pass through to what lies below.
 */
const styles = StyleSheet.create({
  cover: { width: '100%', height: G_PD_WIDTH(220), backgroundColor: ViewProps.COLOR_BG_LABEL },
  playPlace: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  play: { width: G_PD_WIDTH(60), height: G_PD_WIDTH(60) },
});
