/*
 * Lays out the picture that is shared for a medal: the medal on a background, the child, the share
 * text and the brand line. It is an ordinary view of fixed size that the detail page mounts under
 * its content and reaches through the ref. As it repeats what the page says, it is hidden from
 * screen readers. The halo is a plain image here, so the picture doesn't depend on how far an
 * animation has come.
 */
import type { Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import type { BabyEntity } from '@/domain/babies/BabyEntity';
import { Text, ViewProps } from '@/framework';
import { SharedPicture } from '@/widgets/basic/Image';
import { ImageView } from '@/widgets/basic/ImageView';
import type { MedalDetailInfo } from '../../../records/MedalDetailInfo';
import { ShareBrand } from '../ShareBrand';

interface MedalShareCardProps {
  /**
   * Passed on to SharedPicture, so the page holds the view of the whole card.
   */
  ref: Ref<ViewInstance>;
  medal: MedalDetailInfo;
  baby: BabyEntity;
}

/**
 * In points and independent of the screen, so the fixed offsets in the styles fit on each device.
 * The page hands the same object on with the view.
 */
export const SHARE_CARD_SIZE = { width: 375, height: 610 };

/** The picture of a medal that is shared. The page draws it where nobody sees it. */
export const MedalShareCard = ({ ref, medal, baby }: MedalShareCardProps) => (
  <SharedPicture ref={ref} aria-hidden importantForAccessibility="no-hide-descendants" style={styles.card}>
    <View style={styles.top}>
      <ImageView
        source={G_IMAGE('icon_medal_share_background.png')}
        resizeMode="cover"
        style={StyleSheet.absoluteFill}
      />
      <ImageView source={G_IMAGE('icon_medal_aureole.png')} style={styles.halo} />
      <ImageView source={G_URI_IMAGE(medal.coverUrl)} style={styles.medal} />
      <Text noFit numberOfLines={1} style={styles.name}>
        {medal.name}
      </Text>
    </View>
    <ImageView needPlaceholder resizeMode="cover" source={baby.getAvatar()} style={styles.avatar} />
    <Text noFit numberOfLines={1} style={styles.baby}>
      {baby.getName()}
    </Text>
    <Text noFit numberOfLines={3} style={styles.text}>
      {medal.shareText}
    </Text>
    <ShareBrand style={styles.brand} />
  </SharedPicture>
);

/**
 * The offsets depend on each other. The medal of 150 is centred in the top of 350 and so ends at
 * 250; the name starts at 262 and ends at 295. The avatar's margin of -30, half its height, puts
 * it across the lower edge of the top, from 320 to 380. The brand line is tied to the bottom, so a
 * shorter share text doesn't move it.
 */
const styles = StyleSheet.create({
  card: { ...SHARE_CARD_SIZE, position: 'absolute', top: 0, left: 0, backgroundColor: '#fff' },
  top: { height: 350, alignItems: 'center', justifyContent: 'center' },
  halo: { position: 'absolute', width: 300, height: 300 },
  medal: { width: 150, height: 150 },
  name: {
    position: 'absolute',
    top: 262,
    left: 20,
    right: 20,
    textAlign: 'center',
    fontSize: 24,
    lineHeight: 33,
    fontWeight: 'bold',
    color: ViewProps.COLOR_TITLE,
  },
  avatar: {
    alignSelf: 'center',
    width: 60,
    height: 60,
    marginTop: -30,
    borderWidth: 2,
    borderColor: '#fff',
    borderRadius: 30,
    overflow: 'hidden',
  },
  baby: {
    marginTop: 8,
    paddingHorizontal: 20,
    textAlign: 'center',
    fontSize: 16,
    fontWeight: 'bold',
    color: ViewProps.COLOR_TITLE,
  },
  text: {
    marginTop: 8,
    paddingHorizontal: 30,
    textAlign: 'center',
    fontSize: 14,
    lineHeight: 20,
    color: ViewProps.COLOR_BODY,
  },
  brand: { position: 'absolute', left: 0, right: 0, bottom: 20 },
});
