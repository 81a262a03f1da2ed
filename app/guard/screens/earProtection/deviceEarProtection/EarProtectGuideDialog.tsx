/*
 * Draws the introduction to ear protection, with a picture and two ways to begin. It keeps no
 * state and closes nothing itself: each button calls the function it was given, and the caller
 * decides about closing and switching on. An empty img leaves the picture out, and the buttons
 * stay usable.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { DialogCard } from '@/widgets/dialogs/DialogCard';

interface EarProtectGuideDialogProps {
  /** The address of the picture that explains ear protection. */
  img: string;
  /**
   * The parent sets the first period by hand.
   */
  onPressCustom: () => void;
  /**
   * The parent takes over the recommended periods, for all clients and not just for one.
   */
  onPressRecommend: () => void;
}

/** What ear protection does, and whether the parent starts from the recommended periods. */
export const EarProtectGuideDialog = ({ img, onPressCustom, onPressRecommend }: EarProtectGuideDialogProps) => (
  <DialogCard style={styles.card}>
    <Text style={ViewProps.TEXT_HEADING}>智能护耳</Text>
    {img !== '' && <ImageView source={{ uri: img }} resizeMode="contain" style={styles.picture} />}
    <View style={styles.buttons}>
      <NButton isBordered text="自定义设置" style={styles.button} onPress={onPressCustom} />
      <NButton text="推荐设置" style={styles.button} onPress={onPressRecommend} />
    </View>
  </DialogCard>
);

const styles = StyleSheet.create({
  card: { width: G_PD_WIDTH(320), alignItems: 'center', gap: 16, paddingBottom: 20 },
  picture: { width: G_PD_WIDTH(290), height: G_PD_WIDTH(340) },
  buttons: { flexDirection: 'row', gap: 14, paddingHorizontal: ViewProps.SPACE },
  button: { flex: 1, height: 45 },
});
