/*
 * Draws the picture strip at the top of a medal page, with the child's avatar and name and the
 * count of medals obtained. Its height is a module constant that the page of all medals also
 * derives its scroll distances from, so a change here moves the tab bar there too. The child's row
 * is pushed to the bottom, and its margin keeps it clear of the part that the tab bar covers.
 */
import { StyleSheet, View } from 'react-native';
import type { BabyEntity } from '@/domain/babies/BabyEntity';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

interface MedalHeaderProps {
  baby: BabyEntity;
  finishedCnt: number;
  totalCnt: number;
}

/** What the tab bar of the page of all medals covers of the header. */
export const TAB_BAR_OVERLAP = G_PD_WIDTH(25);
/** The bar over it turns white when the page has scrolled by its height, and the title some points later. */
export const MEDAL_HEADER_HEIGHT = Math.max(G_PD_WIDTH(200), 2 * ViewProps.NAV_HEIGHT + 31 + TAB_BAR_OVERLAP);

/** The child, and how many of the medals it has. */
export const MedalHeader = ({ baby, finishedCnt, totalCnt }: MedalHeaderProps) => (
  <View style={styles.header}>
    <ImageView source={G_IMAGE('medal_header.png')} resizeMode="cover" style={StyleSheet.absoluteFill} />
    <View style={styles.child}>
      <View style={styles.ring}>
        <ImageView needPlaceholder resizeMode="cover" source={baby.getAvatar()} style={styles.avatar} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {baby.getName()}
        </Text>
        <View style={styles.count}>
          <ImageView source={G_IMAGE('medalCnt.png')} style={styles.icon} />
          <Text noFit numberOfLines={1} style={styles.countText}>
            已获得<Text style={styles.strong}>{finishedCnt}</Text>
            {`/${totalCnt}枚`}
          </Text>
        </View>
      </View>
    </View>
  </View>
);

/**
 * Two units less than the ring, so the centred avatar leaves a white border of about (66 - 64) / 2
 * = 1 unit all round.
 */
const AVATAR = G_PD_WIDTH(64);
const RING = G_PD_WIDTH(66);

/**
 * MEDAL_HEADER_HEIGHT, AVATAR and RING are read while the module loads, so they have to be
 * declared above. The bottom margin of 55 less the overlap of 25, both through G_PD_WIDTH, leaves
 * about 30 between the child and the tab bar.
 */
const styles = StyleSheet.create({
  header: { width: '100%', height: MEDAL_HEADER_HEIGHT, justifyContent: 'flex-end' },
  child: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: G_PD_WIDTH(55),
    paddingHorizontal: 20,
  },
  ring: {
    width: RING,
    height: RING,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RING / 2,
    backgroundColor: '#fff',
  },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2, overflow: 'hidden' },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: 18, lineHeight: 25, fontWeight: '600', color: '#fff' },
  count: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  icon: { width: 18, height: 18 },
  countText: { ...ViewProps.TEXT_BODY, color: '#fff' },
  strong: { fontWeight: 'bold' },
});
