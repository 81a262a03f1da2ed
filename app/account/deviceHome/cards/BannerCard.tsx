/*
 * Shows the page's banners in a carousel as wide as the window less a margin on both sides. Each
 * picture reports its own jump record through onJump, and the card itself decides nothing about
 * where that leads.
 */
import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { ImageView } from '@/widgets/basic/ImageView';
import { HomeBanner } from '@/widgets/common/HomeBanner';
import type { DeviceHomeState } from '../DeviceHomeState';

interface BannerCardProps {
  banners: DeviceHomeState['bannerArr'];
  onJump: (jump?: JumpRecord) => void;
}

/**
 * The carousel, its box and the pictures share this width, so change it here for all three.
 */
const WIDTH = G_WIN_WIDTH - 2 * ViewProps.SPACE;
/**
 * Taken from the full window width, not from WIDTH: a window 375 wide gives a height of 150.
 */
const HEIGHT = 0.4 * G_WIN_WIDTH;

export function BannerCard({ banners, onJump }: BannerCardProps) {
  return (
    <HomeBanner
      data={banners}
      bannerWidth={WIDTH}
      bannerHeight={HEIGHT}
      style={styles.banner}
      renderItem={({ coverUrl, jump }, index) => (
        <ImageView
          needPlaceholder
          resizeMode="cover"
          accessibilityLabel={`活动${index + 1}`}
          source={G_URI_IMAGE(coverUrl)}
          style={styles.picture}
          onPress={() => onJump(jump)}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  banner: {
    alignSelf: 'center',
    width: WIDTH,
    height: HEIGHT,
    marginTop: ViewProps.SPACE,
    borderRadius: ViewProps.CORNER,
    overflow: 'hidden',
  },
  picture: { width: WIDTH, height: HEIGHT },
});
