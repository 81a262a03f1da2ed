import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../../basic/Button';
import { Image } from '../../basic/Image';
import type { CardViewProps } from '../CardRecord';
import { cardStyles } from '../cardLayout';

/** One row of icons with their names. Guides point at them, so they keep to the edges. */
export function IconRowCard({ card, onPressItem }: CardViewProps) {
  return (
    <View style={[cardStyles.card, styles.row]}>
      {card.ceil?.map((item, index) => (
        <View key={index} style={styles.item}>
          <Button accessibilityLabel={item.text} style={styles.button} onPress={() => onPressItem?.(item)}>
            <Image source={G_URI_IMAGE(item.icon) as { uri: string }} contentFit="contain" style={styles.icon} />
            <Text noFit numberOfLines={1} style={styles.text}>
              {item.text}
            </Text>
          </Button>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 32 },
  // Five of them are wider than a small phone.
  item: { width: 70, flexShrink: 1 },
  button: { alignItems: 'center' },
  icon: { width: 44, height: 44 },
  text: { marginTop: 8, fontSize: 13, color: ViewProps.COLOR_BODY },
});
