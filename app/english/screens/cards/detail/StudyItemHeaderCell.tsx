/*
 * Draws the top card of the detail page: title, content and picture of the item, then a dotted
 * line and the study figures. It works for every kind because it asks the StudyItem for its texts
 * and keeps no state.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Dotted } from '@/widgets/common/Dotted';
import type { StudyItem } from '../../../records/StudyItem';
import { StatisticalView } from '../../../widgets/StatisticalView';

/** What it is, and how the child has studied it so far. */
export const StudyItemHeaderCell = ({ item }: { item: StudyItem }) => (
  <Card>
    <View style={styles.item}>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {item.getTitle()}
        </Text>
        <Text numberOfLines={2} style={ViewProps.TEXT_BODY}>
          {item.getContent()}
        </Text>
      </View>
      <ImageView source={G_URI_IMAGE(item.imageUrl)} style={styles.picture} />
    </View>
    <Dotted autoFlex style={styles.line} />
    <StatisticalView
      title={item.studyStat.title}
      detail={item.studyStat.rankingText}
      data={item.studyStat.getStudyData()}
      image={G_URI_IMAGE(item.studyStat.rewardPicUrl)}
    />
  </Card>
);

/**
 * The texts take the width that the fixed 80 by 80 picture leaves. With their line limits, a long
 * title or content is cut off and doesn't push the picture aside.
 */
const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: ViewProps.SPACE },
  texts: { flex: 1, gap: 8 },
  title: { fontSize: 20, lineHeight: 28, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  picture: { width: 80, height: 80 },
  line: { height: 1, marginHorizontal: ViewProps.SPACE },
});
