/*
 * Draws the albums of an official course as cards that unfold to their tracks, and the bar for
 * removing the course. The view doesn't fold anything itself: a press on a card goes out as an
 * event, and the card changes once new `unfolded` and `tracks` arrive in the state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlbumItem } from '@/domain/albums/AlbumItem';
import { Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { PageScrollView } from '@/widgets/tabs/tabPages';
import type { CourseAlbum, OfficialCourse } from '../../../records/OfficialCourse';
import { OfficialCourseView } from '../../choose/course/OfficialCourseView';

export class EdifyCourseDetailView extends OfficialCourseView {
  /**
   * An arrow function, so that `this` survives when it is handed straight to `map`. The header
   * switches off the double click guard, so a quick second press counts too and folds the album
   * again.
   */
  private readonly renderAlbum = (album: CourseAlbum): ReactNode => {
    const { unfolded, tracks } = this.state;
    const isOpen = unfolded.has(String(album.uid));
    // A closed album yields an empty list even when its tracks are already loaded, and so does an
    // open one without an entry. Presses send this list with an index into it.
    const shown = isOpen ? (tracks.get(String(album.uid)) ?? []) : [];
    return (
      <Card key={album.uid} isInset>
        <Button
          accessibilityLabel={album.name}
          aria-expanded={isOpen}
          preventDoubleClick={false}
          style={styles.header}
          onPress={() => this.emit('onPressHeader', album)}
        >
          <ImageView resizeMode="cover" source={G_URI_IMAGE(album.coverLongUrl)} style={StyleSheet.absoluteFill} />
          <View style={styles.shade} />
          <Text numberOfLines={1} style={styles.name}>
            {album.name}
          </Text>
          <View style={styles.pill}>
            <Text noFit style={styles.count}>{`${album.tracksCnt ?? 0}首`}</Text>
            <ImageView source={G_IMAGE(isOpen ? 'edify_arrow_up.png' : 'edify_arrow_down.png')} style={styles.arrow} />
          </View>
        </Button>
        {isOpen && <Text style={styles.days}>{`预计课程天数${album.durationDays ?? 0}天`}</Text>}
        {shown.map((track, index) => (
          <AlbumItem
            key={track.uid}
            isOneTrack
            album={track}
            showBottom={false}
            onPress={() => this.emit('onPressTrack', shown, index)}
            onPressMore={() => this.emit('onPressMore', shown, index)}
          />
        ))}
      </Card>
    );
  };

  protected override renderOwnTab({ albums }: OfficialCourse): ReactNode {
    return <PageScrollView contentContainerStyle={styles.page}>{albums.map(this.renderAlbum)}</PageScrollView>;
  }

  /**
   * Just reports the press; the controller checks the device and asks for confirmation before
   * anything is removed.
   */
  protected override renderLeave(): ReactNode {
    return (
      <BottomBar>
        <NButton isBordered text="从课表中删除" onPress={() => this.emit('onPressLogout')} />
      </BottomBar>
    );
  }
}

/**
 * The shade is drawn after the cover and before the name, darkening the picture by a quarter so
 * that white text stays readable. The pill's radius of 14 is half its height of 28, which makes
 * its ends round.
 */
const styles = StyleSheet.create({
  page: { gap: ViewProps.SPACE, padding: ViewProps.SPACE },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10, height: 90, paddingHorizontal: ViewProps.SPACE },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: '#00000040' },
  name: { flex: 1, fontSize: 17, lineHeight: 24, fontWeight: '600', color: '#FFF' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 28,
    paddingHorizontal: 10,
    borderRadius: 14,
    backgroundColor: '#FFF',
  },
  count: { fontSize: 12, color: ViewProps.COLOR_BODY },
  arrow: { width: 10, height: 7 },
  days: { ...ViewProps.TEXT_NOTE, paddingTop: 10, paddingHorizontal: ViewProps.SPACE },
});
