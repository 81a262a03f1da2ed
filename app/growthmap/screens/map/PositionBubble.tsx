/*
 * Draws the bubble over the child's current place on the map, with the avatar, a title and, for a
 * level, the stars of its best score. The bubble is held inside the path's width, while its
 * pointer is placed separately so that it still points at the middle of the cover.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { BabyInfo } from '@/framework/host';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { starsOnMap } from '../../rules/scores';
import { Stars } from '../../widgets/Stars';
import type { MapPosition } from './mapSegments';

/**
 * The left edge stays between 10 and 140. At 140 the bubble's 170 end at 310, which leaves the
 * same margin of 10 on a segment 320 wide.
 */
const WIDTH = 170;
const POINTER = 23;
/**
 * Must equal the cover's width in SegmentView, or the pointer misses the middle of the cover.
 */
const COVER = 80;
const LEFTMOST = 10;
const RIGHTMOST = 140;

interface PositionBubbleProps {
  position: MapPosition;
  baby: BabyInfo;
  onPress: () => void;
}

/** Over the place where the child is: leads to what it can do there. */
export function PositionBubble({ position: { x, y, data }, baby, onPress }: PositionBubbleProps) {
  // 45 is half of what the bubble is wider than a cover, (170 - 80) / 2. For x = 200 the wish is
  // 155, cut to 140; the pointer then stands at 200 + 28.5 - 140 = 88.5, and its middle at 240 is
  // that of the cover.
  const left = Math.min(Math.max(x - 45, LEFTMOST), RIGHTMOST);
  const isLevel = data.mapType === 'tasks';
  // With box-none the frame itself takes no touches, so the level under the bubble can still be
  // pressed beside the box and the pointer.
  return (
    <View pointerEvents="box-none" style={[styles.bubble, { top: y - 65, left }]}>
      <Button accessibilityLabel={isLevel ? '口语练习' : baby.name} style={styles.box} onPress={onPress}>
        <ImageView source={G_URI_IMAGE(baby.avatarUrl)} resizeMode="cover" style={styles.avatar} />
        <View style={styles.texts}>
          <Text noFit numberOfLines={1} style={styles.title}>
            {isLevel ? '口语练习' : baby.name}
          </Text>
          {isLevel && <Stars count={starsOnMap(data.evalOverall)} of={5} size={14} gap={2} />}
        </View>
        <ImageView source={G_IMAGE('subject_main_oral_enter.png')} style={styles.enter} />
      </Button>
      <ImageView
        source={G_IMAGE('subject_main_pos_icon.png')}
        style={[styles.pointer, { left: x + (COVER - POINTER) / 2 - left }]}
      />
    </View>
  );
}

/**
 * The height of 73 is the box of 60 and the pointer of 13 below it. As the bubble starts 65 above
 * the cover, the pointer's tip reaches 8 into it.
 */
const styles = StyleSheet.create({
  bubble: { position: 'absolute', width: WIDTH, height: 73 },
  box: {
    width: WIDTH,
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
    borderRadius: 30,
    backgroundColor: '#fff',
  },
  avatar: { width: 40, height: 40, borderRadius: 20, overflow: 'hidden' },
  texts: { flex: 1, gap: 3 },
  title: { fontSize: 14, lineHeight: 19, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  enter: { width: 20, height: 20 },
  pointer: { position: 'absolute', top: 60, width: POINTER, height: 13 },
});
