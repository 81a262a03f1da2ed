/*
 * Draws one device entry with two separate touch areas: the picture with its texts calls onPress,
 * and the small button at the end calls onButtonPress. The end of the row depends on the mode.
 * During binding it offers to bind or replace, otherwise it offers to switch, or shows a tick for
 * the entry in use.
 */
import { StyleSheet, View } from 'react-native';
import type { SmallBabyEntity } from '@/domain/babies/SmallBabyEntity';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';

interface SmallBabyRowProps {
  baby: SmallBabyEntity;
  /** A new device looks for its baby. */
  isBinding: boolean;
  /**
   * Counts only outside binding. While a device is being bound, the entry in use shows a button
   * too, so it can be chosen like the others.
   */
  isCurrent: boolean;
  onPress: () => void;
  /**
   * Isn't told which text the button bore; the receiver has to know the mode itself.
   */
  onButtonPress: () => void;
}

/** One device of a child. */
export function SmallBabyRow({ baby, isBinding, isCurrent, onPress, onButtonPress }: SmallBabyRowProps) {
  const { name, icon, info, hasDevice } = baby;
  // An entry that already has a device would have it replaced, so the button says so beforehand.
  // Outside binding this text goes unused.
  const bindText = hasDevice ? '替换' : '绑定';
  return (
    <View style={styles.row}>
      <Button style={styles.device} onPress={onPress}>
        <ImageView needPlaceholder source={G_URI_IMAGE(icon)} style={styles.picture} />
        <View style={styles.texts}>
          {name ? (
            <Text numberOfLines={1} style={ViewProps.TEXT_TITLE}>
              {name}
            </Text>
          ) : null}
          {info ? (
            <Text numberOfLines={1} style={ViewProps.TEXT_NOTE}>
              {info}
            </Text>
          ) : null}
        </View>
      </Button>
      {isCurrent && !isBinding ? (
        <ImageView accessibilityLabel="当前使用" source={G_IMAGE('icon_group_selected.png')} style={styles.selected} />
      ) : (
        <NButton isSmall isBordered text={isBinding ? bindText : '切换'} onPress={onButtonPress} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The novice guide scrolls by this height.
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 73,
    marginBottom: 10,
    paddingRight: 12,
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: ViewProps.COLOR_BG,
  },
  device: { flex: 1, flexDirection: 'row', alignItems: 'center', height: 73, paddingLeft: 12 },
  picture: { width: 48, height: 48, borderRadius: ViewProps.CORNER_SMALL, overflow: 'hidden' },
  texts: { flex: 1, marginHorizontal: 12 },
  selected: { width: 22, height: 22, marginHorizontal: 19 },
});
