/*
 * Fills the page with a picture, an explanation and a single button that leads to creating a baby.
 * The wrapper around the button carries the ref and is kept from being collapsed, because Android
 * may otherwise drop a view that only does layout, and then nothing could be measured.
 */
import type { RefCallback } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';

interface NoFamilyViewProps {
  onCreatePress: () => void;
  /** For a guide that points at the button. */
  buttonRef?: RefCallback<ViewInstance>;
}

/** The user belongs to no family yet. The first baby brings one. */
export const NoFamilyView = ({ onCreatePress, buttonRef }: NoFamilyViewProps) => (
  <View style={styles.container}>
    <ImageView source={G_IMAGE('icon_no_family.png')} style={styles.picture} />
    <Text style={styles.text}>{'还没创建家庭哦~\n添加宝宝资料即可创建，创建成功后才可使用哦！'}</Text>
    <View ref={buttonRef} collapsable={false} style={styles.button}>
      <NButton text="新建宝宝账号" onPress={onCreatePress} />
    </View>
  </View>
);

/**
 * The padding at the bottom moves the centred content up by half of it, 30.
 */
const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 30, paddingBottom: 60 },
  picture: { width: 200, height: 140 },
  text: { marginTop: 28, textAlign: 'center', fontSize: 14, lineHeight: 23, color: ViewProps.COLOR_BODY_MINOR },
  button: { width: 220, marginTop: 32 },
});
