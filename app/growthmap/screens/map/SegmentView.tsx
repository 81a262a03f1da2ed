/*
 * Draws one stretch of the map: the line of the path, the levels and stages on it, and the bubble
 * where the child is. A positive uid makes an entry a level that can be pressed; the others are
 * stage signs that just show progress. Coordinates come ready from the segment, and presses go up
 * to the caller together with their position.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import type { BabyInfo } from '@/framework/host';
import { isSameId } from '@/framework/records/Id';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { ProgressBar } from '@/widgets/basic/ProgressBar';
import type { GrowthMapData } from '../../records/GrowthMapData';
import type { MapPosition, MapSegment } from './mapSegments';
import { PositionBubble } from './PositionBubble';

/**
 * The x values are meant for this fixed width; the segment is centred on wider screens and not
 * stretched.
 */
const SEGMENT_WIDTH = 320;

/**
 * Any other status, such as unlock, has no picture, and then neither icon nor status text appears.
 */
const STATUS_PICTURES = {
  locked: 'subject_map_node_lock.png',
  finished: 'subject_map_node_done.png',
} as const;

const STATUS_TEXTS: Record<string, string | undefined> = { locked: '未解锁', finished: '已完成' };

interface LevelProps {
  position: MapPosition;
  onPress: () => void;
}

function Level({ position: { x, y, data }, onPress }: LevelProps) {
  // An underscore splits the name into two lines: 'Unit 1_Animals' shows 'Unit 1' above 'Animals'.
  // Anything after a second underscore is dropped.
  const [name = '', secondLine = ''] = data.name.split('_');
  const picture = STATUS_PICTURES[data.status as keyof typeof STATUS_PICTURES];
  // The button is as wide as the segment, with cover and label placed inside it, so a press beside
  // the cover counts as well. The icon is moved down when the name has a second line.
  return (
    <Button
      accessibilityLabel={[name, secondLine, STATUS_TEXTS[data.status]].filter(Boolean).join(' ')}
      style={[styles.level, { top: y }]}
      onPress={onPress}
    >
      <ImageView source={G_URI_IMAGE(data.coverUrl)} style={[styles.cover, { left: x }]} />
      <View style={[styles.label, { left: findLabelPlace(x) }]}>
        {picture && <ImageView source={G_IMAGE(picture)} style={[styles.status, secondLine !== '' && styles.lower]} />}
        <Text noFit numberOfLines={3} style={styles.name}>
          {secondLine ? `${name}\n${secondLine}` : name}
        </Text>
      </View>
    </Button>
  );
}

/** The sign of a stage tells how far the child is in it. */
function Stage({ position: { x, y, data } }: Pick<LevelProps, 'position'>) {
  const { progress, progressTotal, coverUrl } = data;
  // The sign is 120 wide, 40 more than a cover, so starting 20 further left puts both on the same
  // middle. The check on progressTotal also avoids dividing by zero; 3 of 12 fills a quarter of
  // the bar.
  return (
    <View style={[styles.stage, { top: y, left: x - 20 }]}>
      <ImageView source={G_URI_IMAGE(coverUrl)} style={styles.sign} />
      {progressTotal > 0 && (
        <>
          <Text noFit numberOfLines={1} style={styles.name}>{`完成关卡：${progress}/${progressTotal}`}</Text>
          <ProgressBar progress={progress / progressTotal} style={styles.progress} />
        </>
      )}
    </View>
  );
}

interface SegmentViewProps {
  segment: MapSegment;
  map: GrowthMapData;
  baby: BabyInfo;
  onItemPress: (position: MapPosition) => void;
  onOralPress: (position: MapPosition) => void;
  /**
   * Laid over everything else in the segment; the map view uses it for the spots of the guides.
   */
  children?: ReactNode;
}

/** A stretch of the path with what lies on it. */
export function SegmentView({ segment, map, baby, onItemPress, onOralPress, children }: SegmentViewProps) {
  const { height, line, positions } = segment;
  // Without the check for a positive uid, a positionId of 0 could match a stage, and the bubble
  // would stand over a sign.
  const current = positions.find(({ data }) => Number(data.uid) > 0 && isSameId(data.uid, map.positionId));
  // The order is the stacking order: the line at the bottom, then the places, the bubble and the
  // children. Keys are indexes because the uids of stages need not differ.
  return (
    <View style={[styles.segment, { height }]}>
      <ImageView source={G_IMAGE(line)} resizeMode="stretch" style={styles.line} />
      {positions.map((position, index) =>
        Number(position.data.uid) > 0 ? (
          <Level key={index} position={position} onPress={() => onItemPress(position)} />
        ) : (
          <Stage key={index} position={position} />
        ),
      )}
      {current && <PositionBubble position={current} baby={baby} onPress={() => onOralPress(current)} />}
      {children}
    </View>
  );
}

/**
 * A label is 40 wider than its cover, so it starts 20 further left and is then kept within 0 and
 * 200. A cover at 5 gets its label at 0, one at 100 at 80, and one at 230 at 200.
 */
const COVER = 80;
const LABEL = 120;

/** Under the cover, but not beyond the path's edge. */
const findLabelPlace = (x: number): number => Math.min(Math.max(x + (COVER - LABEL) / 2, 0), SEGMENT_WIDTH - LABEL);

/**
 * A level is 150 high: the label starts at 85, just below the cover of 80, and three lines of 18
 * end at 139.
 */
const styles = StyleSheet.create({
  segment: { alignSelf: 'center', width: SEGMENT_WIDTH },
  line: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 },
  level: { position: 'absolute', left: 0, width: SEGMENT_WIDTH, height: 150 },
  cover: { position: 'absolute', top: 0, width: COVER, height: COVER },
  label: {
    position: 'absolute',
    top: 85,
    width: LABEL,
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'center',
    gap: 4,
  },
  status: { width: 18, height: 18 },
  lower: { marginTop: 15 },
  name: { flexShrink: 1, fontSize: 13, lineHeight: 18, fontWeight: '600', textAlign: 'center', color: '#4C5B2A' },
  stage: { position: 'absolute', width: 120, alignItems: 'center', gap: 4 },
  sign: { width: 120, height: 120 },
  progress: { width: 120 },
});
