/*
 * Draws one course as a button: its cover, a strip across the foot of it with the number of
 * members, and the title below. It keeps no state and leaves the press to its parent. A course
 * without a title still gets a label for screen readers, and a missing count reads as 0.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import type { FirstAwardCourse } from '../../../records/FirstAwardEntity';

/** Three of them fill a card. */
const WIDTH = (G_PD_WIDTH(345) - 4 * ViewProps.SPACE) / 3;

/** One of the courses that bring the award. */
export const CourseTile = ({ course, onPress }: { course: FirstAwardCourse; onPress: () => void }) => (
  <Button accessibilityLabel={course.title ?? '课程'} style={styles.tile} onPress={onPress}>
    <View style={styles.cover}>
      <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(course.coverUrl)} style={styles.picture} />
      <LinearGradient colors={['#4D617300', '#26323F']} style={styles.members}>
        <Text noFit numberOfLines={1} style={styles.memberText}>
          {`${course.memberCnt ?? 0}人已加入`}
        </Text>
      </LinearGradient>
    </View>
    <Text numberOfLines={2} style={styles.title}>
      {course.title}
    </Text>
  </Button>
);

/**
 * The width leaves room for four spaces, two between the tiles and one at each end, as the row
 * around them sets. The cover is higher than wide: a width of 100 gives 125. Its hidden overflow
 * cuts the picture and the strip to the rounded corners.
 */
const styles = StyleSheet.create({
  tile: { width: WIDTH },
  cover: { height: Math.floor(WIDTH / 0.8), borderRadius: ViewProps.CORNER_SMALL, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  members: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 25,
    alignItems: 'center',
    justifyContent: 'center',
  },
  memberText: { fontSize: 11, color: '#fff' },
  title: { ...ViewProps.TEXT_NOTE, marginTop: 6, color: ViewProps.COLOR_TITLE },
});
