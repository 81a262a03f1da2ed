import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import type { FamilyMemberEntity } from '../records/FamilyMemberEntity';

interface FamilyMemberListItemProps {
  member: FamilyMemberEntity;
  /** What the member is besides: "管理员" or "我". */
  mark: string;
  onPress: () => void;
  onAgreePress: () => void;
  onRefusePress: () => void;
}

/** A member of a family, or somebody who waits to become one. */
export function FamilyMemberListItem(props: FamilyMemberListItemProps) {
  const { member, mark, onPress, onAgreePress, onRefusePress } = props;
  const { displayName, avatarUrl, isApplicant } = member;
  return (
    <View style={styles.row}>
      <View style={styles.memberArea}>
        <Button style={styles.member} onPress={onPress}>
          <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(avatarUrl)} style={styles.avatar} />
          <Text numberOfLines={1} style={styles.name}>
            {displayName}
          </Text>
          {mark ? <Text style={styles.mark}>({mark})</Text> : null}
        </Button>
      </View>
      {isApplicant && (
        <>
          <NButton
            isBordered
            text="拒绝"
            style={[styles.button, styles.refuse]}
            textStyle={[styles.buttonText, styles.refuseText]}
            onPress={onRefusePress}
          />
          <NButton text="同意" style={styles.button} textStyle={styles.buttonText} onPress={onAgreePress} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 60, paddingHorizontal: 15, gap: 8 },
  memberArea: { flex: 1 },
  member: { flexDirection: 'row', alignItems: 'center', height: 60 },
  avatar: { width: 40, height: 40, borderRadius: 20, overflow: 'hidden' },
  name: { flexShrink: 1, marginLeft: 12, fontSize: 15, color: ViewProps.COLOR_TITLE },
  mark: { marginLeft: 6, fontSize: 13, color: ViewProps.COLOR_SUBTITLE },
  button: { width: 60, height: 30 },
  refuse: { borderColor: ViewProps.COLOR_WEAK_TEXT },
  buttonText: { fontSize: 13 },
  refuseText: { fontWeight: 'normal', color: ViewProps.COLOR_BODY },
});
