import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { Mask } from '@/widgets/books/Mask';
import type { AlbumEntity, AlbumStatistic } from './AlbumEntity';

interface AlbumFaceProps {
  album: AlbumEntity;
  coverSize: number;
  /** The numbers under the name. */
  statistics: readonly AlbumStatistic[];
}

/** What makes an album known in a row: its cover with the corner tags, its name and how much is in it. */
export const AlbumFace = ({ album, coverSize, statistics }: AlbumFaceProps) => (
  <View style={styles.face}>
    <View style={[styles.cover, { width: coverSize, height: coverSize }]}>
      <ImageView needPlaceholder resizeMode="cover" source={album.getCover()} style={StyleSheet.absoluteFill} />
      {album.getMask()?.map((mask, index) => (
        <Mask key={index} mask={mask} fontSize={10} paddingHorizontal={5} paddingVertical={1} />
      ))}
    </View>
    <View style={styles.texts}>
      <Text numberOfLines={2} style={ViewProps.TEXT_TITLE}>
        {album.getName()}
      </Text>
      {statistics.length > 0 && (
        <View style={styles.statistics}>
          {statistics.map(({ text, image, imageSize }, index) => (
            <View key={index} style={styles.statistic}>
              <ImageView source={image} style={imageSize} />
              <Text noFit numberOfLines={1} style={ViewProps.TEXT_SMALL}>
                {text}
              </Text>
            </View>
          ))}
        </View>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  face: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  cover: { borderRadius: ViewProps.CORNER_SMALL, overflow: 'hidden' },
  texts: { flex: 1, gap: 6 },
  // Those that find no room in the line are left out.
  statistics: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 14, height: 18, overflow: 'hidden' },
  statistic: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 18 },
});
