/*
 * Draws one family as a card: a header that leads to the members, a block for each child that
 * isn't hidden, and a footer for adding a child. Inside a block, the entries of the child's babies
 * array are its devices, and each becomes a SmallBabyRow. The card keeps no state; it compares the
 * family's limits with what is there to choose between a button and a notice, and passes taps up
 * with the child or its index.
 */
import type { ReactNode, RefCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SmallBabyEntity } from '@/domain/babies/SmallBabyEntity';
import { Text, Utils, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import type { BigBabyEntity } from '../../records/BigBabyEntity';
import type { FamilyListEntity } from '../../records/FamilyListEntity';
import { SmallBabyRow } from './SmallBabyRow';

interface FamilyCardProps {
  family: FamilyListEntity;
  isBinding: boolean;
  /**
   * Compared with the babyId of a device entry, not with the uniformBabyId of the child, so it
   * marks one device row and not a whole child.
   */
  currentBabyId: number;
  onMembersPress: () => void;
  /**
   * Gets the index from the map over uniformBabies, together with the device entry that was
   * tapped.
   */
  onBabyPress: (bigBabyIndex: number, baby: SmallBabyEntity) => void;
  onBabyButtonPress: (bigBabyIndex: number, baby: SmallBabyEntity) => void;
  onAddDevicePress: (bigBaby: BigBabyEntity) => void;
  onAddBabyPress: () => void;
  /** For a guide that points at the way to a new child. */
  addBabyRef?: RefCallback<Button>;
}

/** A family with its children and their devices. */
export function FamilyCard(props: FamilyCardProps) {
  const { family, isBinding, currentBabyId, onMembersPress, onAddDevicePress, onAddBabyPress } = props;

  // The family's device limit holds for each child separately. With a deviceLimitCnt of 2, a child
  // with one device still gets the add button, and a child with two gets the notice instead.
  const renderBigBaby = (bigBaby: BigBabyEntity, index: number): ReactNode => {
    const { uniformBabyId, name, avatarUrl, birthday, hidden, babies } = bigBaby;
    // Returning null here, instead of filtering the array first, keeps the indexes true to
    // uniformBabies. If the first of three children is hidden, the other two still report 1 and 2.
    if (hidden) return null;
    return (
      <View key={uniformBabyId}>
        <View style={styles.baby}>
          <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(avatarUrl)} style={styles.avatar} />
          <View style={styles.babyTexts}>
            <Text numberOfLines={1} style={styles.babyName}>
              {name}
            </Text>
            <Text numberOfLines={1} style={ViewProps.TEXT_NOTE}>
              {Utils.formatAge(Utils.formatDateString(birthday, 'yyyy-mm-dd'))}
            </Text>
          </View>
          {babies.length < family.deviceLimitCnt ? (
            <NButton isSmall isBordered text="添加设备" onPress={() => onAddDevicePress(bigBaby)} />
          ) : (
            <Text style={styles.limit}>设备数已达上限</Text>
          )}
        </View>
        {babies.map((baby) => (
          <SmallBabyRow
            key={baby.babyId}
            baby={baby}
            isBinding={isBinding}
            isCurrent={baby.babyId === currentBabyId}
            onPress={() => props.onBabyPress(index, baby)}
            onButtonPress={() => props.onBabyButtonPress(index, baby)}
          />
        ))}
      </View>
    );
  };

  // A full family gets a plain text in place of the footer button. addBabyRef is then attached to
  // nothing, so a guide can't count on finding its target in every family.
  return (
    <Card style={styles.card}>
      <Button style={styles.header} onPress={onMembersPress}>
        <Text numberOfLines={1} ellipsizeMode="middle" style={styles.familyName}>
          {family.title}
        </Text>
        <Text style={ViewProps.TEXT_NOTE}>查看所有家人({family.members.length}个)</Text>
        <ImageView source={G_IMAGE('icon_arrow_right.png')} style={styles.arrow} />
      </Button>
      {family.uniformBabies.map(renderBigBaby)}
      {family.isFullOfBabies ? (
        <View style={styles.addBaby}>
          <Text style={ViewProps.TEXT_NOTE}>家庭宝宝已满(上限{family.babyLimitCnt}个)</Text>
        </View>
      ) : (
        <Button ref={props.addBabyRef} style={styles.addBaby} onPress={onAddBabyPress}>
          <ImageView source={G_IMAGE('icon_family_baby_add.png')} style={styles.addIcon} />
          <Text style={ViewProps.TEXT_TITLE}>新建宝宝账号</Text>
        </Button>
      )}
    </Card>
  );
}

/**
 * Heights add up per visible child: 70 for its own line and, for each device, the 73 of a
 * SmallBabyRow plus its margin of 10. A child with two devices takes 70 + 2 × 83 = 236. Changing
 * one of these numbers shifts everything below it.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: ViewProps.SPACE },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ViewProps.SPACE_SMALL,
    height: 53,
    borderBottomWidth: BORDER_SIZE_1,
    borderBottomColor: ViewProps.COLOR_SPLIT,
  },
  familyName: { ...ViewProps.TEXT_HEADING, flex: 1 },
  arrow: { width: 7, height: 12 },
  // The novice guide scrolls by these heights.
  baby: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 70 },
  avatar: { width: 44, height: 44, borderRadius: 22, overflow: 'hidden' },
  babyTexts: { flex: 1 },
  babyName: { ...ViewProps.TEXT_TITLE, fontWeight: 'bold' },
  limit: { ...ViewProps.TEXT_NOTE, color: ViewProps.COLOR_WARNING },
  addBaby: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 56, gap: 8 },
  addIcon: { width: 20, height: 20 },
});
