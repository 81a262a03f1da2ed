/*
 * Draws a card with picture, name and check mark, and the remark outside below it. Choosing is not
 * handled here: the checkable group around the card takes that press. The card itself reports a
 * press only for a clickable picture. Subclasses replace the picture or the name and keep the
 * frame.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Image } from '@/widgets/basic/Image';
import type { ImageCheckableOption } from '../options/CheckableOption';
import { BaseOptionItem } from './BaseOptionItem';
import { CheckMark } from './CheckableOptionItem';
import { cornerStyle } from './cornerStyle';

/**
 * Scaled, but at least 2, so that the outline stays visible.
 */
const OUTLINE = Math.max(2, G_DP(2));
const ROUND = [15, 15, 15, 15] as const;

/** A picture card of a checkable group; the chosen one is outlined. */
export class ImageCheckableOptionItem<
  Option extends ImageCheckableOption = ImageCheckableOption,
> extends BaseOptionItem<Option> {
  renderOption(option: Option): ReactNode {
    const { isChecked, remark, viewStyle } = option;
    // When the group gives no radii, the card is rounded on all four corners. The constant is
    // read-only, so a copy is passed.
    const corners = cornerStyle(viewStyle, this.props.borderRadii ?? [...ROUND]);
    return (
      <>
        <View style={[styles.card, corners, isChecked && styles.checkedCard]}>
          {this.renderImage(option)}
          {this.renderName(option)}
          <View style={styles.mark}>
            <CheckMark option={option} />
          </View>
        </View>
        {remark ? <Text style={styles.remark}>{remark}</Text> : null}
      </>
    );
  }

  /**
   * A clickable picture gets a button of its own that reports the option's event, apart from the
   * choosing button around the card. Otherwise it is a plain view with the same margins, so both
   * look alike.
   */
  protected renderImage({ icon, name, isImageClickable }: Option): ReactNode {
    const picture = (
      <Image source={icon ? (G_URI_IMAGE(icon) as { uri: string }) : null} contentFit="cover" style={styles.picture} />
    );
    if (!isImageClickable) return <View style={styles.pictureArea}>{picture}</View>;
    return (
      <Button accessibilityLabel={name} style={styles.pictureArea} onPress={() => this.notifyMutualProduced()}>
        {picture}
      </Button>
    );
  }

  protected renderName({ name }: Option): ReactNode {
    return (
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    );
  }
}

/**
 * An unchosen card has a white border of the same width as the coloured one, so choosing it
 * changes the colour without moving the content. The mark is placed absolutely and takes no room
 * from the picture.
 */
const styles = StyleSheet.create({
  card: { borderWidth: OUTLINE, borderColor: '#FFF', backgroundColor: '#FFF' },
  checkedCard: { borderColor: '#FFB604' },
  pictureArea: { marginTop: 20, marginHorizontal: 12.5 },
  picture: { width: '100%', aspectRatio: 1, borderRadius: 8 },
  name: {
    marginVertical: 10,
    marginHorizontal: 12,
    fontSize: 16,
    fontWeight: 'bold',
    textAlign: 'center',
    color: '#26323F',
  },
  mark: { position: 'absolute', top: 6, left: 6 },
  remark: { marginTop: 8, fontSize: 14, color: '#7A8A99' },
});
