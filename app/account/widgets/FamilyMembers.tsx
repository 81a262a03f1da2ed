/*
 * Lists the members of a family in the order of `family.members`, each with a line below it, and
 * ends with either the button to invite or the text that the family is full. Presses on a row go
 * back to the caller with the member and its index.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import type { FamilyListEntity } from '../records/FamilyListEntity';
import type { FamilyMemberEntity } from '../records/FamilyMemberEntity';
import { FamilyMemberListItem } from './FamilyMemberListItem';

interface FamilyMembersProps {
  family: FamilyListEntity;
  userId: number;
  /**
   * The index is the member's place in `family.members`, applicants included.
   */
  onMemberPress: (member: FamilyMemberEntity, index: number) => void;
  onAgreePress: (member: FamilyMemberEntity, index: number) => void;
  onRefusePress: (member: FamilyMemberEntity, index: number) => void;
  onInvitePress: () => void;
}

/** Everybody in a family, and below them the way to invite one more. */
export function FamilyMembers(props: FamilyMembersProps) {
  const { family, userId, onMemberPress, onAgreePress, onRefusePress, onInvitePress } = props;
  // The administrator is found by identity, so `family.admin` must be the very object that stands
  // in `members`; an equal copy would get no mark. This test comes first, so an administrator who
  // is also the user reads 管理员, not 我.
  const findMark = (member: FamilyMemberEntity): string => {
    if (member === family.admin) return '管理员';
    return member.userId === userId ? '我' : '';
  };
  // Rows are keyed by `userId`, which therefore has to be unique within a family.
  return (
    <>
      {family.members.map((member, index) => (
        <Fragment key={member.userId}>
          <FamilyMemberListItem
            member={member}
            mark={findMark(member)}
            onPress={() => onMemberPress(member, index)}
            onAgreePress={() => onAgreePress(member, index)}
            onRefusePress={() => onRefusePress(member, index)}
          />
          <View style={styles.line} />
        </Fragment>
      ))}
      {family.isFull ? (
        <View style={styles.invite}>
          <Text style={styles.full}>{family.fullText}</Text>
        </View>
      ) : (
        <Button style={styles.invite} onPress={onInvitePress}>
          <ImageView source={G_IMAGE('icon_family_baby_add.png')} style={styles.inviteIcon} />
          <Text style={styles.inviteText}>邀请家人加入</Text>
        </Button>
      )}
    </>
  );
}

/**
 * The negative margin cancels the line's own height. With rows of 60, the third one starts at
 * exactly 120, however many lines stand above it.
 */
const styles = StyleSheet.create({
  // Drawn over the rows: the novice guide counts on their heights.
  line: {
    height: BORDER_SIZE_1,
    marginTop: -BORDER_SIZE_1,
    marginHorizontal: ViewProps.SPACE,
    backgroundColor: ViewProps.COLOR_SPLIT,
  },
  invite: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 60, gap: 8 },
  inviteIcon: { width: 20, height: 20 },
  inviteText: { fontSize: 15, color: '#4D4D4D' },
  full: { fontSize: 14, color: '#CACACA' },
});
