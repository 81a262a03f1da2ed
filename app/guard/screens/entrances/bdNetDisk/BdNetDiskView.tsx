/*
 * Draws the rows of an entrance that holds folders, where a row is nothing but the folder's path.
 * The whole path is the key, as folders in different places may share a name.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { EntranceContentView } from '../EntranceContentView';

export class BdNetDiskView extends EntranceContentView<string> {
  protected override readonly rowHeight = 50;

  protected override keyOf(path: string): string {
    return path;
  }

  protected override nameOf(path: string): string {
    // '/故事/三国演义' gives '三国演义'. Without a slash lastIndexOf is -1, so the slice starts at 0 and
    // keeps the whole text.
    return path.slice(path.lastIndexOf('/') + 1);
  }

  protected override renderContent(path: string): ReactNode {
    return (
      <View style={styles.folder}>
        <ImageView source={G_IMAGE('guard_file.png')} style={styles.picture} />
        <Text numberOfLines={1} style={styles.name}>
          {this.nameOf(path)}
        </Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  folder: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  picture: { width: 28, height: 28 },
  name: { ...ViewProps.TEXT_TITLE, flex: 1 },
});
