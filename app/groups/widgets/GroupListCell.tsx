/*
 * Shows one group of the family as a cell with two places to press: the large left part, which
 * opens the group through onPress, and the view at its right. What stands at the right, and which
 * handler it calls, follows from the type that getRightViewInfo returns. The two are siblings, so
 * a press on the right doesn't also count as one on the left.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { ProgressBar } from '@/widgets/basic/ProgressBar';
import { GroupListCellEnum } from '../GroupConsts';
import type { GroupListEntity } from '../records/GroupListEntity';

type OnPress = (group: GroupListEntity) => void;

interface GroupListCellProps {
  /**
   * Every handler gets this whole entity back, not just an id.
   */
  groupEntity: GroupListEntity;
  /** A course is picked for a schedule of the device. */
  isAddSchedule: boolean;
  onPress: OnPress;
  onPressBindNfc: OnPress;
  onPressBindAndShow: OnPress;
}

const { ShowNfc, ButtonBind, ButtonBindSchedule, ShowScheduleInfo } = GroupListCellEnum;

/** What punches in for the group, or what can be done. */
function RightView({ groupEntity: group, isAddSchedule, ...handlers }: GroupListCellProps) {
  // The type is tested before title is read, because the kind with an NFC card carries an image
  // and an id instead.
  const right = group.getRightViewInfo();
  if (right.type === ShowNfc) {
    return (
      <Button accessibilityLabel={`${group.name} NFC卡`} style={styles.card} onPress={() => handlers.onPress(group)}>
        <ImageView resizeMode="stretch" source={G_URI_IMAGE(right.image)} style={styles.cardPicture} />
        <Text noFit numberOfLines={1} style={styles.cardId}>
          {`ID: ${right.nfcId}`}
        </Text>
      </Button>
    );
  }
  const { type, title } = right;
  // Must stand before the choice of a handler. While a course is being picked, one that is already
  // bound shows plain text, so it can't be bound again from here; elsewhere the same type becomes
  // a button.
  if (type === ShowScheduleInfo && isAddSchedule) return <Text style={ViewProps.TEXT_NOTE}>已绑定</Text>;
  // Both schedule types go to onPressBindAndShow, ButtonBind goes to onPressBindNfc, and any type
  // left over acts like a press on the cell. A new type in GroupListCellEnum therefore opens the
  // group until it gets a branch here.
  const isSchedule = type === ButtonBindSchedule || type === ShowScheduleInfo;
  const onPress = isSchedule
    ? handlers.onPressBindAndShow
    : type === ButtonBind
      ? handlers.onPressBindNfc
      : handlers.onPress;
  return <NButton isSmall text={title} onPress={() => onPress(group)} />;
}

/** One of the family's groups: how far the child has come, and the next thing to do. */
export function GroupListCell(props: GroupListCellProps) {
  const { groupEntity: group, onPress } = props;
  const { name, coverUrl, punchDays, totalDays, organization, isPunch } = group;
  // Seen only while isPunch is false, as the progress bar takes its place otherwise. With 7 of 21
  // days the bar stands at a third and the text beside it reads "7/21". A negative punchDays hides
  // the line of days above.
  const status = group.getStatusText();
  return (
    <View style={styles.cell}>
      <Button accessibilityLabel={name} style={styles.press} onPress={() => onPress(group)}>
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(coverUrl)} style={styles.cover} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={ViewProps.TEXT_TITLE}>
            {name}
          </Text>
          {punchDays >= 0 && (
            <Text numberOfLines={1} style={ViewProps.TEXT_SMALL}>
              {group.getDayInfo()}
            </Text>
          )}
          {organization ? (
            <Text numberOfLines={1} style={ViewProps.TEXT_SMALL}>
              {organization}
            </Text>
          ) : null}
          {isPunch ? (
            <View style={styles.progress}>
              <ProgressBar progress={punchDays / totalDays} style={styles.bar} />
              <Text noFit style={ViewProps.TEXT_SMALL}>{`${punchDays}/${totalDays}`}</Text>
            </View>
          ) : (
            status !== '' && (
              <Text numberOfLines={1} style={ViewProps.TEXT_SMALL}>
                {status}
              </Text>
            )
          )}
        </View>
      </Button>
      <RightView {...props} />
    </View>
  );
}

/**
 * The left part takes all the width that the right view leaves, and long texts are cut to their
 * line limits instead of pushing the button out.
 */
const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 120,
    paddingVertical: 6,
    paddingHorizontal: ViewProps.SPACE,
  },
  press: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  cover: { width: 80, height: 100, borderRadius: ViewProps.CORNER_SMALL },
  texts: { flex: 1, gap: 5 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  bar: { flex: 1 },
  card: { width: 90, height: 60, borderRadius: 8, overflow: 'hidden' },
  cardPicture: { width: '100%', height: '100%' },
  cardId: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 4,
    fontSize: 10,
    lineHeight: 16,
    textAlign: 'center',
    color: '#fff',
    backgroundColor: ViewProps.COLOR_TIPS,
  },
});
