/*
 * Wraps AwardImage for a tile of a given size and lays a veil over it when awardState calls the
 * award dimmed. The type isn't passed on, so the tile has no frame.
 */
import { StyleSheet, View } from 'react-native';
import { ImageView } from '@/widgets/basic/ImageView';
import type { AwardEntity } from '../records/AwardEntity';
import { awardState } from '../rules/awardState';
import { AwardImage } from './AwardImage';

interface AwardPictureProps {
  award: AwardEntity;
  /** In points. */
  size: number;
  onPress: () => void;
}

/** The picture of an award that the child is after: dark once it was claimed, and with a lock before. */
export function AwardPicture({ award, size, onPress }: AwardPictureProps) {
  // The lock sits inside the veil, so isLocked shows nothing unless isDimmed is true too.
  const { isDimmed, isLocked } = awardState(award);
  return (
    <AwardImage
      image={award.coverUrl}
      label={award.name}
      mask={award.mask}
      containerStyle={{ width: size, height: size }}
      imageStyle={{ width: size - 10, height: size - 10 }}
      onPress={onPress}
    >
      {isDimmed && (
        <View style={styles.veil}>
          {isLocked && <ImageView source={G_IMAGE('group_locked_white.png')} style={styles.lock} />}
        </View>
      )}
    </AwardImage>
  );
}

/**
 * The inset of 5 is half of the 10 by which the picture is smaller than its tile, so the veil
 * covers just the picture.
 */
const styles = StyleSheet.create({
  veil: {
    position: 'absolute',
    top: 5,
    left: 5,
    right: 5,
    bottom: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000033',
  },
  lock: { width: 22, height: 22 },
});
