/*
 * Draws one row of the family list: avatar, name and mark form one button, and an applicant gets
 * two more buttons to be refused or accepted. The row keeps no state and hands every press to its
 * caller.
 */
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
  /**
   * Called for the avatar, name and mark only. The buttons of an applicant lie beside that area,
   * not inside it, so pressing them doesn't open the member too.
   */
  onPress: () => void;
  onAgreePress: () => void;
  onRefusePress: () => void;
}

/** A member of a family, or somebody who waits to become one. */
export function FamilyMemberListItem(props: FamilyMemberListItemProps) {
  const { member, mark, onPress, onAgreePress, onRefusePress } = props;
  // `isApplicant` alone decides whether the two answers are drawn. An empty `mark` leaves out the
  // brackets as well.
  const { displayName, avatarUrl, isApplicant } = member;
  return (
    <View style={styles.row}>
      <Button style={styles.member} onPress={onPress}>
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(avatarUrl)} style={styles.avatar} />
        <Text numberOfLines={1} style={styles.name}>
          {displayName}
        </Text>
        {mark ? <Text style={ViewProps.TEXT_NOTE}>({mark})</Text> : null}
      </Button>
      {isApplicant && (
        <>
          <NButton
            isSmall
            isBordered
            text="拒绝"
            style={styles.refuse}
            textStyle={styles.refuseText}
            onPress={onRefusePress}
          />
          <NButton isSmall text="同意" onPress={onAgreePress} />
        </>
      )}
    </View>
  );
}

/**
 * The pressable part is as high as the row, so no strip above or below it is dead. The name may
 * shrink, so a long one is cut to make room for the mark.
 */
const styles = StyleSheet.create({
  // The novice guide counts on this height.
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 60, paddingHorizontal: ViewProps.SPACE },
  member: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, height: 60 },
  avatar: { width: 40, height: 40, borderRadius: 20, overflow: 'hidden' },
  name: { ...ViewProps.TEXT_TITLE, flexShrink: 1 },
  refuse: { borderColor: ViewProps.COLOR_WEAK_TEXT },
  refuseText: { color: ViewProps.COLOR_BODY },
});
