/*
 * Lays out the card that a child can share after an oral practice: two pictures as background, a
 * white panel, and on it the child's picture and name, the theme, the stars, the count and a
 * badge. The score, count and title arrive as page args, and the frame around the card comes from
 * ShareCardView. The sizes are worked out once from the height of the window.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import type { BabyInfo } from '@/framework/host';
import { ImageView } from '@/widgets/basic/ImageView';
import { inOneLine } from '../../../records/GrowthMapContent';
import { badgeOf, starsToShare } from '../../../rules/scores';
import { ShareCardFoot } from '../../../share/ShareCardFoot';
import { CARD_WIDTH, ShareCardView, TARGETS_HEIGHT } from '../../../share/ShareCardView';
import { Stars } from '../../../widgets/Stars';

interface OralCardArgs {
  overall: number;
  count: number;
  title: string;
  /**
   * May be absent; the name then stays empty and G_URI_IMAGE is given undefined.
   */
  baby?: BabyInfo;
}

export class SubjectOralShareView extends ShareCardView<OralCardArgs> {
  override renderCard(): ReactNode {
    const { overall, count, title, baby } = this.props.args;
    return (
      <View style={styles.card}>
        <ImageView source={G_IMAGE('subject_oral_share_header.png')} resizeMode="cover" style={styles.sky} />
        <ImageView source={G_IMAGE('subject_oral_share_bg.png')} resizeMode="cover" style={styles.ground} />
        <View style={styles.panel} />
        <View style={styles.result}>
          <ImageView source={G_URI_IMAGE(baby?.avatarUrl)} resizeMode="cover" style={styles.avatar} />
          <Text noFit numberOfLines={1} style={styles.name}>
            {baby?.name}
          </Text>
          <Text noFit numberOfLines={1} style={styles.theme}>{`完成'${inOneLine(title)}'的口语练习`}</Text>
          <View style={styles.stars}>
            <Stars count={starsToShare(overall)} size={22} gap={5} />
          </View>
          <Text noFit style={styles.count}>{`通关${count}个单词`}</Text>
          <ImageView source={G_IMAGE(badgeOf(overall))} style={styles.badge} />
        </View>
        <ShareCardFoot />
      </View>
    );
  }
}

const ABOVE_CARD = G_PHONEX ? 100 : 80;
/**
 * At most 480, and less where the window leaves less between the share targets and the space
 * above. A card of 480 has a panel of 288 that begins at 96.
 */
const HEIGHT = Math.min(480, G_WIN_HEIGHT - TARGETS_HEIGHT - ABOVE_CARD);
const PANEL_HEIGHT = HEIGHT * 0.6;
const PANEL_TOP = (HEIGHT - PANEL_HEIGHT) / 2;

/**
 * The sky takes 38% and the ground 62%, so together they fill the card. The result begins 25 above
 * the panel, half the height of the picture of 50, which so sits across the panel's edge. The
 * stars move with the panel: at 288 their margin is (288 - 210) / 2 + 20 = 59, at 210 it is 20,
 * and from 178 downwards it stays at 4.
 */
const styles = StyleSheet.create({
  card: { width: CARD_WIDTH, height: HEIGHT, backgroundColor: '#fff' },
  sky: { position: 'absolute', top: 0, left: 0, width: CARD_WIDTH, height: '38%' },
  ground: { position: 'absolute', bottom: 0, left: 0, width: CARD_WIDTH, height: '62%' },
  panel: {
    position: 'absolute',
    top: PANEL_TOP,
    left: 30,
    right: 30,
    height: PANEL_HEIGHT,
    borderRadius: 5,
    backgroundColor: '#fff',
  },
  result: { position: 'absolute', top: PANEL_TOP - 25, left: 40, right: 40, alignItems: 'center' },
  avatar: { width: 50, height: 50, borderWidth: 1, borderRadius: 25, borderColor: '#fff', overflow: 'hidden' },
  name: { marginTop: 4, fontSize: 16, lineHeight: 22, color: '#4d4d4d' },
  theme: { marginTop: 2, fontSize: 10, lineHeight: 15, color: '#6c6c6c' },
  stars: { marginTop: Math.max(4, (PANEL_HEIGHT - 210) / 2 + 20) },
  count: { marginTop: 10, fontSize: 13, lineHeight: 18, color: '#4D4D4D' },
  badge: { width: 180, height: 50, marginTop: 8 },
});
