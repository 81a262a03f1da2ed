/*
 * Draws what stands above the tabs of a group the child has joined: the cover with the punch-in
 * state over it, a row of tools, the level badge, an optional ad and the awards. Everything shown
 * comes from the group, tools and ad props, and nothing is kept in state, so a new group object is
 * what changes the picture. Presses are not handled here: they go out through report under an
 * event name, with the tool, ad or award as payload where there is one. Those names, odd spelling
 * included, must stay the same as the ones listened for.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { FuctionCode, type GroupTool } from '../../GroupConsts';
import { JoinedAwardEntity } from '../../records/AwardEntity';
import type { GroupDetailEntity } from '../../records/GroupDetailEntity';
import { AwardView } from '../../widgets/AwardView';
import { GroupCover } from '../../widgets/GroupCover';
import { LevelBadge } from '../../widgets/LevelBadge';
import { WidePicture } from '../../widgets/WidePicture';
import type { GroupBodyProps } from './GroupDetailPage';

/**
 * One shared instance, so that AwardView gets the same object on each render while the group has
 * no award info. Since every joined header shares it, it must not be changed.
 */
const NO_AWARDS = new JoinedAwardEntity();
/**
 * The ad has a margin of SPACE on both sides, and its width has to leave that room. With a window
 * of 375 and a SPACE of 15, say, it is 345.
 */
const WIDTH = G_WIN_WIDTH - 2 * ViewProps.SPACE;

/**
 * Lies over the bottom of the cover. The gradient runs from fully transparent to about half opaque
 * (hex 88 is 136 of 255), which keeps the white text readable on a bright picture.
 */
function Punched({ group }: { group: GroupDetailEntity }) {
  const { punchInfo, joinInfo } = group;
  // Read once per render, with no timer in here, so the text moves on only when the header is
  // drawn again. An empty value drops the clock icon along with the text.
  const countdown = group.getPunchLastTime();
  return (
    <LinearGradient colors={['#26323F00', '#26323F88']} style={styles.strip}>
      <View style={styles.punched}>
        <Text style={styles.punchInfo}>{punchInfo}</Text>
        {countdown ? (
          <View style={styles.countdown}>
            <ImageView source={G_IMAGE('group_punch_white.png')} style={styles.countdownIcon} />
            <Text style={styles.small}>{countdown}</Text>
          </View>
        ) : null}
      </View>
      <Text style={styles.small}>{joinInfo}</Text>
    </LinearGradient>
  );
}

/** What punches in, once it is bound, stands where it can be bound. */
function Tool({ tool, group, onPress }: { tool: GroupTool; group: GroupDetailEntity; onPress: () => void }) {
  // Tools are compared by identity, so the list must hold the very objects of FuctionCode and not
  // copies.
  const isBinding = tool === FuctionCode.NFC;
  // Stays undefined for other tools and for a group without a card; the tool's own picture and
  // title are then used.
  const card = isBinding && group.hasCard ? group.getNFCInfo() : undefined;
  const scheduleTitle = group.getScheduleInfo()?.uid ? '已设置日程' : '添加到日程';
  // The first that applies wins: the number of the bound card, then the schedule title if a
  // schedule has to be bound first, then the tool's own title. A bound card thus hides the
  // schedule state.
  const title = card ? String(card.nfcId) : isBinding && group.needBindSchedule ? scheduleTitle : tool.title;
  return (
    <Button accessibilityLabel={title} style={styles.tool} onPress={onPress}>
      {card ? (
        <ImageView resizeMode="cover" source={G_URI_IMAGE(card.nfcIcon)} style={styles.card} />
      ) : (
        <ImageView source={G_IMAGE(tool.image)} style={tool.imageSize} />
      )}
      <Text noFit numberOfLines={1} style={styles.toolTitle}>
        {title}
      </Text>
    </Button>
  );
}

/** Over the tabs of a joined group: whether the child has punched in today, what can be done, and the awards. */
export function JoinedHeader({ group, tools, ad, report }: GroupBodyProps) {
  const { joinedAwardInfo, levelInfo, isPay } = group;
  // Both the award info and its tips may be missing; the empty default then leaves no tip at all.
  const { info = '', jump } = joinedAwardInfo?.tips ?? {};
  // The NFC tool is dropped unless the group asks for it; the others keep their order and share
  // the width equally, as each has flex 1.
  const shownTools = tools.filter((tool) => tool !== FuctionCode.NFC || group.isShowNfc);
  // Built once and used in two ways below: inside a button if there is a jump to follow, else as
  // plain text.
  const tip = info ? <Text style={styles.tip}>{info}</Text> : null;
  return (
    <View style={styles.header}>
      <GroupCover group={group} onPressPlay={() => report('onPressPlayVideo')}>
        <Punched group={group} />
      </GroupCover>
      <Card style={styles.tools}>
        {shownTools.map((tool) => (
          <Tool key={tool.code} tool={tool} group={group} onPress={() => report('onPresssFuctionItem', tool)} />
        ))}
      </Card>
      <LevelBadge level={levelInfo} style={styles.level} onPress={() => report('onPressLeverInfo')} />
      {ad && (
        <WidePicture
          label="活动广告"
          url={ad.coverUrl}
          width={WIDTH}
          style={styles.ad}
          onPress={() => report('onPressAd', ad)}
        />
      )}
      <Card isPadded>
        <View style={styles.awardsTitle}>
          <Text accessibilityRole="header" style={[ViewProps.TEXT_HEADING, styles.heading]}>
            打卡奖励
          </Text>
          {tip && jump ? (
            <Button accessibilityLabel={info ?? ''} style={styles.tipPress} onPress={() => report('onPressAwardTips')}>
              {tip}
            </Button>
          ) : (
            tip
          )}
        </View>
        <AwardView
          type={isPay ? 'PAY' : 'FREE'}
          joinAwardEntity={joinedAwardInfo ?? NO_AWARDS}
          onPressItem={(award) => report('onPressGetAward', award)}
          onPressAwardImage={(award) => report('onPressAwardImage', award)}
        />
        <NButton isSmall isBordered text="查看更多" style={styles.more} onPress={() => report('onPressAllAward')} />
      </Card>
    </View>
  );
}

/**
 * The strip lets touches through, so that presses still reach the cover beneath it. In the awards
 * title the heading never shrinks and the tip does, with or without its button, so a long tip
 * wraps instead of pushing the heading out. The badge's top offset builds on G_PD_WIDTH(220),
 * which guideThroughCourse also takes as the height of the picture.
 */
const styles = StyleSheet.create({
  header: { paddingBottom: ViewProps.SPACE, backgroundColor: ViewProps.COLOR_BG },
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 10,
    paddingTop: 24,
    paddingBottom: 12,
    paddingHorizontal: ViewProps.SPACE,
    pointerEvents: 'none',
  },
  punched: { flex: 1, gap: 4 },
  punchInfo: { fontSize: 15, fontWeight: 'bold', color: '#fff' },
  countdown: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  countdownIcon: { width: 14, height: 14 },
  small: { fontSize: 12, color: '#fff' },
  tools: { flexDirection: 'row', height: G_PD_WIDTH(87) },
  tool: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, paddingHorizontal: 2 },
  card: { width: 40, height: 25, borderRadius: 4 },
  toolTitle: { fontSize: 12, color: ViewProps.COLOR_BODY },
  level: { top: G_PD_WIDTH(220) + 4 },
  ad: { marginTop: ViewProps.SPACE, marginHorizontal: ViewProps.SPACE },
  awardsTitle: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: ViewProps.SPACE },
  heading: { flexGrow: 1, flexShrink: 0 },
  tipPress: { flexShrink: 1 },
  tip: { flexShrink: 1, fontSize: 12, lineHeight: 17, textAlign: 'right', color: ViewProps.COLOR_WARNING },
  more: { alignSelf: 'center', marginTop: ViewProps.SPACE },
});
