/*
 * Draws grey shapes in the places that the header and the two tiles below it will take. It has no
 * props and no state, and it shares HeaderScene with the loaded header, so the top of the page is
 * the same component before and after.
 */
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { HeaderScene } from './HeaderScene';

/** The page's frame until the child and its device are known. */
export function HeaderPlaceholder() {
  // Being accessible as a whole, the shapes are read out as one element with the loading label
  // instead of one by one.
  return (
    <View accessible accessibilityLabel="加载中">
      <HeaderScene />
      <Card style={styles.card}>
        <View style={styles.row}>
          <View style={styles.avatar} />
          <View style={styles.texts}>
            <View style={[styles.text, styles.name]} />
            <View style={[styles.text, styles.age]} />
          </View>
        </View>
        <View style={styles.device} />
        <View style={styles.boxes}>
          <View style={styles.box} />
          <View style={styles.box} />
        </View>
      </Card>
      <View style={[styles.boxes, styles.tiles]}>
        <View style={[styles.box, styles.tile]} />
        <View style={[styles.box, styles.tile]} />
      </View>
    </View>
  );
}

/**
 * Several sizes repeat those of the loaded page and have to change with them, or the content jumps
 * when it arrives. The avatar's 74 is the picture of 68 with its ring of 3 on both sides, the
 * device block has the height and margins of DeviceRow, and the tiles are 76 high as in
 * ScheduleAndLock.
 */
const styles = StyleSheet.create({
  card: { marginTop: 0, padding: 14, paddingTop: 0, overflow: 'visible' },
  row: { flexDirection: 'row', marginTop: -22 },
  avatar: {
    width: 74,
    height: 74,
    borderRadius: 37,
    borderWidth: 3,
    borderColor: '#fff',
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
  texts: { marginLeft: 12, marginTop: 34, gap: 8 },
  text: { height: 14, borderRadius: 7, backgroundColor: ViewProps.COLOR_BG_LABEL },
  name: { width: 110 },
  age: { width: 70 },
  device: {
    height: 74,
    marginTop: 10,
    marginBottom: 14,
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: ViewProps.COLOR_BG,
  },
  boxes: { flexDirection: 'row', gap: 10 },
  tiles: { marginTop: ViewProps.SPACE, marginHorizontal: ViewProps.SPACE },
  box: { flex: 1, height: 60, borderRadius: ViewProps.CORNER_SMALL, backgroundColor: ViewProps.COLOR_BG_LABEL },
  tile: { height: 76, borderRadius: ViewProps.CORNER, backgroundColor: ViewProps.BG_COLOR_2 },
});
