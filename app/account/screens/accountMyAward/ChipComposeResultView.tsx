/*
 * Tells the user which award the chips were composed into, with its picture, its name and a button
 * that closes the dialog. It holds no state: the caller passes the award and decides what closing
 * does.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { DialogCloseButton } from '@/widgets/dialogs/DialogCloseButton';

/**
 * Either field may be missing. The view's defaults replace undefined, though not null, so a caller
 * with null must convert it first.
 */
export interface ComposedAward {
  image?: string;
  name?: string;
}

interface ChipComposeResultViewProps {
  award: ComposedAward;
  onClose: () => void;
}

/** Shows what the chips have become. */
export const ChipComposeResultView = ({ award: { image = '', name = '' }, onClose }: ChipComposeResultViewProps) => (
  <View style={styles.content}>
    <ImageView source={G_URI_IMAGE(image)} style={styles.picture} />
    <Text style={styles.text}>合成成功，获得物品：{name}</Text>
    <DialogCloseButton onPress={onClose} />
  </View>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingHorizontal: 40 },
  picture: { width: G_PD_WIDTH(200), height: G_PD_WIDTH(200) },
  text: { marginTop: 20, textAlign: 'center', fontSize: 16, lineHeight: 24, color: '#FFF' },
});
