/*
 * Shows a single card that leads to the simple mode; what a press does is up to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

/**
 * The side margin belongs to the outer view, so the button covers just the white card. The texts
 * take all the free width, which keeps the arrow at the right edge, and the subtitle is held to
 * two lines.
 */
export function SimpleModeCard({ onPress }: { onPress: () => void }) {
  return (
    <View style={styles.place}>
      <Button accessibilityLabel="极简模式" style={styles.card} onPress={onPress}>
        <View style={styles.texts}>
          <Text style={styles.title}>极简模式</Text>
          <Text numberOfLines={2} style={styles.subtitle}>
            家长定制界面，适合有严格学习目标的用户
          </Text>
        </View>
        <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginHorizontal: 15 },
  card: { flexDirection: 'row', alignItems: 'center', padding: 15, borderRadius: 14, backgroundColor: '#fff' },
  texts: { flex: 1, gap: 5 },
  title: { fontSize: 16, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  subtitle: { fontSize: 12, lineHeight: 17, color: ViewProps.COLOR_SUBTITLE },
  arrow: { width: 12, height: 12, marginLeft: 10 },
});
