/*
 * Draws the card that is shared from the English map: a banner, a panel with the minutes and three
 * counts, the child's picture and name, and the foot. layOutMapCard works the sizes out from the
 * window when the module is loaded, and the styles are built from them once.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import type { BabyInfo } from '@/framework/host';
import { ImageView } from '@/widgets/basic/ImageView';
import type { GrowthMapStudyReport } from '../../../records/GrowthMapStudyReport';
import { ShareCardFoot } from '../../../share/ShareCardFoot';
import { CARD_WIDTH, ShareCardView } from '../../../share/ShareCardView';
import { layOutMapCard } from './mapCardLayout';

const Count = ({ title, count }: { title: string; count: number }) => (
  <View style={styles.column}>
    <Text noFit style={styles.count}>
      {count}
    </Text>
    <Text noFit style={styles.label}>
      {title}
    </Text>
  </View>
);

export class MapShareView extends ShareCardView<{ report: GrowthMapStudyReport; baby?: BabyInfo }> {
  /**
   * Banner, panel and child overlap, and what comes later is drawn over what comes earlier, so
   * their order has to stay. The duration is in seconds and is rounded up to whole minutes: 61
   * gives 2, and 0 stays 0.
   */
  override renderCard(): ReactNode {
    const { report, baby } = this.props.args;
    return (
      <View style={styles.card}>
        <ImageView source={G_IMAGE('subject_map_share_banner_1.png')} resizeMode="stretch" style={styles.banner} />
        <View style={styles.panel}>
          <ImageView
            source={G_IMAGE('subject_map_share_bg.png')}
            resizeMode="stretch"
            style={StyleSheet.absoluteFill}
          />
          <View style={styles.listened}>
            <Text noFit style={styles.minutes}>
              {Math.ceil(report.duration / 60)}
              <Text style={styles.unit}>分钟</Text>
            </Text>
            <Text noFit style={styles.label}>
              熏陶总分钟数
            </Text>
          </View>
          <View style={styles.counts}>
            <Count title="单词数" count={report.wordsCnt} />
            <Count title="句子数" count={report.sentencesCnt} />
            <Count title="音频数" count={report.tracksCnt} />
          </View>
        </View>
        <View style={styles.baby}>
          <ImageView source={G_URI_IMAGE(baby?.avatarUrl)} resizeMode="cover" style={styles.avatar} />
          <Text noFit numberOfLines={1} style={styles.name}>
            {baby?.name}
          </Text>
          <Text noFit numberOfLines={1} style={styles.label}>
            在“英语成长地图”完成了英语学习
          </Text>
        </View>
        <ShareCardFoot />
      </View>
    );
  }
}

/**
 * The window is read at load, so the card does not follow a later change of its size. A window of
 * 375 by 667 without an inset gives a card of 437; the banner ends at 204.75 and the panel begins
 * at 147, so they overlap by 57.75 points.
 */
const { card, banner, panel, panelTop } = layOutMapCard(G_WIN_WIDTH, G_WIN_HEIGHT, BOTTOM_INSET);

/**
 * The child's block begins 25 points above the panel, half the height of the picture, so the
 * panel's upper edge runs through the middle of it. The lines under the picture end 66 points
 * below that edge, and the padding of 70 keeps the minutes clear of them.
 */
const styles = StyleSheet.create({
  card: { width: CARD_WIDTH, height: card, backgroundColor: '#ffd321' },
  banner: { position: 'absolute', top: 0, left: 0, width: CARD_WIDTH, height: banner },
  panel: { position: 'absolute', top: panelTop, left: 30, right: 30, height: panel, overflow: 'hidden' },
  listened: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingTop: 70 },
  minutes: { fontSize: 32, lineHeight: 40, fontWeight: 'bold', color: '#4d4d4d' },
  unit: { fontSize: 13, fontWeight: 'normal' },
  counts: { height: '30%', flexDirection: 'row', alignItems: 'center', backgroundColor: '#fff' },
  column: { flex: 1, alignItems: 'center' },
  count: { fontSize: 20, lineHeight: 26, fontWeight: 'bold', color: '#4d4d4d' },
  label: { fontSize: 12, lineHeight: 17, color: '#6c6c6c' },
  baby: { position: 'absolute', top: panelTop - 25, left: 30, right: 30, height: 100, alignItems: 'center' },
  avatar: { width: 50, height: 50, borderWidth: 1, borderRadius: 25, borderColor: '#fff', overflow: 'hidden' },
  name: { marginTop: 4, fontSize: 15, lineHeight: 20, fontWeight: '600', color: '#4d4d4d' },
});
