import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { EntranceContentView } from '../entrances/EntranceContentView';
import { CollectedItem } from './CollectedItem';

export class CollectedFoldersView extends EntranceContentView<string> {
  protected override readonly rowHeight = 50;

  protected override keyOf(item: string): string {
    return item;
  }

  protected override nameOf(item: string): string {
    return new CollectedItem(item).title;
  }

  protected override renderContent(item: string): ReactNode {
    return (
      <View style={styles.folder}>
        <ImageView source={G_IMAGE('guard_file.png')} style={styles.picture} />
        <Text numberOfLines={1} style={styles.name}>
          {this.nameOf(item)}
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
