import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

const BUTTONS = [
  { event: 'onPressCollect', title: '收藏音频', picture: 'icon_controller_collect.png' },
  { event: 'onPressPlayLast', title: '上一首', picture: 'icon_controller_last.png' },
  { event: 'onPressPlayNext', title: '下一首', picture: 'icon_controller_next.png' },
  { event: 'onPressPlayRemote', title: '远程播放', picture: 'icon_controller_remote.png' },
] as const satisfies { event: string; title: string; picture: ImageName }[];

export type PlayerEvent = (typeof BUTTONS)[number]['event'];

export const PLAYER_EVENTS: readonly PlayerEvent[] = BUTTONS.map(({ event }) => event);

/** Controls for the audio that is being played. */
export const PlayerBar = ({ onPress }: { onPress: (event: PlayerEvent) => void }) => (
  <View style={styles.bar}>
    {BUTTONS.map(({ event, title, picture }) => (
      <View key={event} style={styles.place}>
        <Button accessibilityLabel={title} style={styles.button} onPress={() => onPress(event)}>
          <ImageView source={G_IMAGE(picture)} style={styles.picture} />
          <Text noFit style={styles.title}>
            {title}
          </Text>
        </Button>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: 65 + G_IOS_IPHONEX_MARGIN_BOTTOM,
    paddingBottom: G_IOS_IPHONEX_MARGIN_BOTTOM,
    borderTopWidth: BORDER_SIZE_1,
    borderTopColor: ViewProps.COLOR_SPLIT,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  place: { flex: 1 },
  button: { height: 65, alignItems: 'center', justifyContent: 'center', gap: 4 },
  picture: { width: 24, height: 24 },
  title: { fontSize: 12, color: ViewProps.COLOR_BODY },
});
