import { StyleSheet, Text, View } from 'react-native';
import { RouteRow } from '../../phone/RouteRow';
import { AlbumDetail } from '../content/AlbumDetail';
import { findAlbum } from '../content/catalogue';
import type { NativePageProps } from '../SimulatedArea';

/** The host's page of what a device can listen to by plan: an album, or a course as far as it leads on. */
export function PlanDetail(page: NativePageProps) {
  const { uid, deviceEdifyId } = page.params;
  if (Number(deviceEdifyId) || findAlbum(uid)) return <AlbumDetail {...page} />;
  return (
    <View style={styles.page}>
      <Text style={styles.text}>把课程加入课表，每天按时听，设备会自动播放。</Text>
      <RouteRow title="查看课程" routeName="EdifyCourseDetailNew" params={{ uid }} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, paddingTop: 20 },
  text: { fontSize: 15, lineHeight: 23, color: '#596C80' },
});
