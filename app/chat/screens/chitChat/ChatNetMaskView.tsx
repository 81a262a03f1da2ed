/*
 * Draws a bar that says the network is unavailable, with a button whose press is left to the
 * caller.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';

/**
 * The bar takes its own height from here, so a layout that makes room with this number stays in
 * step with it.
 */
export const NET_MASK_HEIGHT = 48;

/** Lies over the top of the list while the phone has no network. */
export const ChatNetMaskView = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.bar}>
    <ImageView source={G_IMAGE('icon_voice_send_failed_2.png')} style={styles.picture} />
    <Text numberOfLines={1} style={styles.text}>
      网络无法使用
    </Text>
    <NButton isSmall isBordered text="设置" onPress={onPress} />
  </View>
);

/**
 * Being absolute, the bar takes no room from what lies under it. The text fills the middle and
 * pushes the button to the right edge.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ViewProps.SPACE_SMALL,
    height: NET_MASK_HEIGHT,
    paddingHorizontal: ViewProps.SPACE,
    backgroundColor: ViewProps.COLOR_POSITIVE_BG,
  },
  picture: { width: 20, height: 20 },
  text: { ...ViewProps.TEXT_BODY, flex: 1 },
});
