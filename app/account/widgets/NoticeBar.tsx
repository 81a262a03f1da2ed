/*
 * Shows an icon and a text side by side on a tinted bar that grows with its content.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

/** What parents should know before they change something on this page. */
export const NoticeBar = ({ text }: { text: string }) => (
  <View style={styles.bar}>
    <ImageView source={G_IMAGE('icon_voice_send_failed_2.png')} style={styles.icon} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

/**
 * `flex: 1` confines the text to the width beside the icon, so a long notice wraps instead of
 * running off the bar.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: ViewProps.SPACE,
    paddingVertical: 10,
    backgroundColor: ViewProps.COLOR_POSITIVE_BG,
  },
  icon: { width: 16, height: 16 },
  text: { ...ViewProps.TEXT_NOTE, flex: 1, marginLeft: ViewProps.SPACE_SMALL, color: ViewProps.COLOR_WARNING },
});
