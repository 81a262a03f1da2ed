/*
 * Shows the child's picture, name and age at the top of the header card. It also works without a
 * child, with a default picture and a text in place of the name. The picture and the prompt for a
 * missing age both lead to onEditBabyInfo.
 */
import { StyleSheet, View } from 'react-native';
import { Text, Utils, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { TextTicker } from '@/widgets/common/TextTicker';
import type { CurrentBabyEntity } from '../records/CurrentBabyEntity';

interface ChildRowProps {
  baby?: CurrentBabyEntity;
  onEditBabyInfo: () => void;
}

/** The child: its picture, name and age. */
export function ChildRow({ baby, onEditBabyInfo }: ChildRowProps) {
  // An empty address counts as none and gives the default picture as well.
  const avatar = baby?.avatarUrl ? G_URI_IMAGE(baby.avatarUrl) : G_IMAGE('host_def.png');
  return (
    <View style={styles.row}>
      <Button accessibilityLabel="编辑宝宝资料" style={styles.avatarButton} onPress={onEditBabyInfo}>
        <ImageView needPlaceholder resizeMode="cover" source={avatar} style={styles.avatar} />
        <ImageView source={G_IMAGE('icon_baby_edit.png')} style={styles.edit} />
      </Button>
      <View style={styles.texts}>
        <View style={styles.nameBox}>
          <TextTicker style={styles.name}>{baby ? baby.name : '暂未绑定设备'}</TextTicker>
        </View>
        {baby?.birthday ? (
          <Text numberOfLines={1} style={styles.age}>
            {Utils.formatAge(baby.birthday)}
          </Text>
        ) : (
          <Button style={styles.missingAge} onPress={onEditBabyInfo}>
            <Text style={[styles.age, styles.underlined]}>未正确填写年龄</Text>
          </Button>
        )}
      </View>
    </View>
  );
}

const AVATAR = 68;
/**
 * The ring is a shadow drawn outside the picture. The margin of the same width leaves room for it,
 * so the button measures 68 + 2 * 3 = 74 on each side.
 */
const RING = 3;

/**
 * The negative top margin lifts the row over the upper edge of its card, which must therefore let
 * its content overflow. The texts get a top margin of 28, more than those 22, so that they stay
 * inside the card.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: -22 },
  avatarButton: { width: AVATAR + 2 * RING, height: AVATAR + 2 * RING },
  avatar: {
    width: AVATAR,
    height: AVATAR,
    margin: RING,
    borderRadius: AVATAR / 2,
    overflow: 'hidden',
    boxShadow: `0px 0px 0px ${RING}px #fff`,
  },
  edit: { position: 'absolute', right: 1, bottom: 1, width: 20, height: 20 },
  texts: { flex: 1, marginLeft: 12, marginTop: 28, gap: 3 },
  // The moving name stands in the middle of its box: the box is only as wide as the name.
  nameBox: { alignSelf: 'flex-start', maxWidth: '100%' },
  name: { fontSize: 19, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  age: { alignSelf: 'flex-start', fontSize: 13, color: ViewProps.COLOR_BODY_MINOR },
  missingAge: { alignSelf: 'flex-start' },
  underlined: { textDecorationLine: 'underline' },
});
