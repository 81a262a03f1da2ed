/*
 * Shows a picture with a line of text under it, centred, in place of an empty list.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

/**
 * Used only when text is undefined; an empty text shows the picture without words.
 */
const NOTHING_READ = '还没有读书哦，多多读书才能快快长大呢!';

/** Stands where books would. */
export const NothingRead = ({ text = NOTHING_READ }: { text?: string }) => (
  <View style={styles.empty}>
    <ImageView source={G_IMAGE('book_report_empty.png')} style={styles.picture} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  empty: { alignItems: 'center', paddingVertical: 70 },
  picture: { width: G_PD_WIDTH(279), height: G_PD_WIDTH(132) },
  text: { marginTop: 20, fontSize: 13, lineHeight: 20, textAlign: 'center', color: '#26323F' },
});
