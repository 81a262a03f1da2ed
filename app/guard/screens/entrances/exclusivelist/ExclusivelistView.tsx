/*
 * Draws one album per row for the entrance's list. The base view asks for a key, a name and the
 * content of each row; a press goes out as an event with the album, and the controller opens it.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { type Album, AlbumEntity } from '@/domain/albums/AlbumEntity';
import { AlbumFace } from '@/domain/albums/AlbumFace';
import { EntranceContentView } from '@/domain/entrances/EntranceContentView';
import { Button } from '@/widgets/basic/Button';
import { entranceStatistics } from '../entranceStatistics';

export class ExclusivelistView extends EntranceContentView<Album> {
  /**
   * The cover takes at most 70 of this height, and 60 while editing.
   */
  protected override readonly rowHeight = 76;

  protected override keyOf({ uid }: Album): string {
    return String(uid);
  }

  protected override nameOf({ name }: Album): string {
    return name ?? '';
  }

  protected override renderContent(album: Album): ReactNode {
    // The entity serves the drawing only; the event carries the plain album.
    const entity = new AlbumEntity(album);
    return (
      <Button
        pressInOpacity={1}
        accessibilityLabel={entity.getName()}
        style={styles.album}
        onPress={() => this.emit('onPressRow', album)}
      >
        <AlbumFace album={entity} coverSize={this.state.isEditing ? 60 : 70} statistics={entranceStatistics(entity)} />
      </Button>
    );
  }
}

const styles = StyleSheet.create({
  album: { flex: 1, flexDirection: 'row' },
});
