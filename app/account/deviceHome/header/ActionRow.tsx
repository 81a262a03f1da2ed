/*
 * Draws the row at the foot of the header card with two actions, the guide and the managing of the
 * device. Each press goes straight to the caller's callback.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

/**
 * Each action takes an equal share of the row through flex: 1, and its whole area can be pressed,
 * not only the icon and the title.
 */
function Action({ title, icon, onPress }: { title: string; icon: ImageName; onPress: () => void }) {
  return (
    <Button accessibilityLabel={title} style={styles.action} onPress={onPress}>
      <ImageView source={G_IMAGE(icon)} style={styles.icon} />
      <Text noFit style={styles.title}>
        {title}
      </Text>
    </Button>
  );
}

/** What a parent can do with the device. */
export function ActionRow({ onGuideJump, onManage }: { onGuideJump: () => void; onManage: () => void }) {
  // The divider has a fixed width between the two flexible actions, which keeps it in the middle
  // of the row.
  return (
    <View style={styles.row}>
      <Action title="使用指南" icon="device_home_guide.png" onPress={onGuideJump} />
      <View style={styles.line} />
      <Action title="管理设备" icon="device_home_manage.png" onPress={onManage} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 14,
    borderTopWidth: BORDER_SIZE_1,
    borderTopColor: ViewProps.COLOR_SPLIT,
  },
  action: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 52 },
  icon: { width: 24, height: 24, marginRight: 8 },
  title: { fontSize: 14, color: ViewProps.COLOR_TITLE },
  line: { width: BORDER_SIZE_1, height: 18, backgroundColor: ViewProps.COLOR_SPLIT },
});
