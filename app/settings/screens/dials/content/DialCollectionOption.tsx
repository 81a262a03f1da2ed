/*
 * Pairs a checkable option for a collection with the item that draws it. The option only swaps the
 * two check icons, and the item overrides how picture and name are rendered; the selector's view
 * brings the two together.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageName } from '@/resources/images';
import { Image } from '@/widgets/basic/Image';
import { ImageCheckableOptionItem } from '../../../items/ImageCheckableOptionItem';
import { ImageCheckableOption } from '../../../options/CheckableOption';

/** A collection of the baby. It has a cover and no name. */
export class DialCollectionOption extends ImageCheckableOption<number> {
  override checkedIcon: ImageName | undefined = 'icon_setting_checked.png';
  override uncheckIcon: ImageName | undefined = 'icon_setting_uncheck.png';
}

/** Its cover as a round picture in a ring. */
export class DialCollectionItem extends ImageCheckableOptionItem {
  /**
   * A missing cover gives a null source, and the ring is still drawn. The checked style comes last
   * in the array, so its border colour replaces the white one.
   */
  protected override renderImage({ icon, isChecked }: ImageCheckableOption): ReactNode {
    return (
      <View style={[styles.ring, isChecked && styles.checkedRing]}>
        <Image
          source={icon ? (G_URI_IMAGE(icon) as { uri: string }) : null}
          contentFit="cover"
          style={styles.picture}
        />
      </View>
    );
  }

  protected override renderName(): ReactNode {
    return null;
  }
}

/**
 * The picture is kept square, and the ring clips it. A radius of 200 makes a circle of any square
 * up to 400 wide.
 */
const styles = StyleSheet.create({
  ring: {
    marginVertical: 17.5,
    marginHorizontal: 12.5,
    borderWidth: 4,
    borderRadius: 200,
    borderColor: '#FFF',
    overflow: 'hidden',
  },
  checkedRing: { borderColor: '#F2F6FA' },
  picture: { width: '100%', aspectRatio: 1 },
});
