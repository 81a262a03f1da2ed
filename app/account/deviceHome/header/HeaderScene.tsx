/*
 * Draws a picture across the full window width and, once `cefrData` is there, a badge over its top
 * right corner. The exported `SCENE_HEIGHT` comes from the window width, so the picture keeps its
 * proportions on any screen.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

const PICTURE_RATIO = 570 / 1125;
/**
 * Rounded to whole units: a window 390 wide gives 390 * 570 / 1125 = 197.6, so 198.
 */
export const SCENE_HEIGHT = Math.round(G_WIN_WIDTH * PICTURE_RATIO);
/** How much of the picture lies under the first card. */
const SCENE_OVERLAP = 36;

interface HeaderSceneProps {
  cefrData?: { level?: string; jump?: JumpRecord };
  onCEFRJump?: () => void;
}

/** The picture at the top of the page, with the child's English level. */
export function HeaderScene({ cefrData, onCEFRJump }: HeaderSceneProps) {
  // Without `cefrData` there is no badge at all; with it but without a level, the badge shows the
  // fallback text and can still be pressed.
  return (
    <View style={styles.scene}>
      <ImageView resizeMode="cover" source={G_IMAGE('device_home_header_bg.png')} style={styles.picture} />
      {cefrData && (
        <Button accessibilityLabel={`英语等级 ${cefrData.level || '去评级'}`} style={styles.badge} onPress={onCEFRJump}>
          <Text noFit style={styles.level}>
            {cefrData.level || '去评级'}
          </Text>
        </Button>
      )}
    </View>
  );
}

/**
 * The negative margin pulls whatever follows 36 units up over the picture. The badge is positioned
 * absolutely, so it takes no room in the layout.
 */
const styles = StyleSheet.create({
  scene: { height: SCENE_HEIGHT, marginBottom: -SCENE_OVERLAP },
  picture: { width: G_WIN_WIDTH, height: SCENE_HEIGHT },
  badge: {
    position: 'absolute',
    top: G_STATUS_HEIGHT + 10,
    right: ViewProps.SPACE,
    height: 30,
    minWidth: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 15,
    backgroundColor: '#2FB67C',
  },
  level: { fontSize: 14, fontWeight: '600', color: '#fff' },
});
