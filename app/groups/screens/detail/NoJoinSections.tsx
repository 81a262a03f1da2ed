/*
 * Holds the sections from which the page of a group is built before the child joins: header, ad,
 * awards, introduction, resources, outline, adjustment, edify album and comments. They are
 * independent of one another, so the page can choose and order them by the type of group. Most
 * take GroupBodyProps and send presses out through report; a few also take a callback or a count
 * from the page. Wording depends on whether the type is an activity, and parts without data are
 * left out.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { NotLoaded } from '@/widgets/basic/NotLoaded';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { SizeImage } from '@/widgets/common/SizeImage';
import { EdifyTag } from '@/widgets/lessons/EdifyTag';
import { IntroPage } from '@/widgets/media/IntroPage';
import { PunchType, RIGHT_TYPE } from '../../GroupConsts';
import { CourseDetailEntity } from '../../records/CourseDetailEntity';
import type { DayDetailEntity } from '../../records/DayDetailEntity';
import type { GroupDetailEntity } from '../../records/GroupDetailEntity';
import { AwardView } from '../../widgets/AwardView';
import { CommentCell } from '../../widgets/CommentCell';
import { GroupCover } from '../../widgets/GroupCover';
import { LevelBadge } from '../../widgets/LevelBadge';
import { WidePicture } from '../../widgets/WidePicture';
import type { GroupBodyProps } from './GroupDetailPage';

/**
 * For what stands directly in the page or spans a card: the window less SPACE on both sides. With
 * a window of 375 and a SPACE of 15, say, it is 345.
 */
const CARD_WIDTH = G_WIN_WIDTH - 2 * ViewProps.SPACE;
/**
 * For pictures inside a Section, whose body has a padding of SPACE on each side; in the same
 * example 315. It must follow the padding in styles.body, or the pictures stick out.
 */
const BODY_WIDTH = CARD_WIDTH - 2 * ViewProps.SPACE;

/**
 * All but the children goes on to SectionTitle, so a new field here reaches the title as a prop.
 */
interface SectionProps {
  title: string;
  action?: string;
  onPress?: () => void;
  children?: ReactNode;
}

const Section = ({ children, ...title }: SectionProps) => (
  <Card>
    <SectionTitle {...title} />
    <View style={styles.body}>{children}</View>
  </Card>
);

/**
 * The image is limited to the two names in use, so a mistyped name fails when types are checked
 * and not as a blank icon.
 */
const Line = ({ image, text }: { image: 'group_joincnt.png' | 'group_punch_gray.png'; text: string }) => (
  <View style={styles.line}>
    <ImageView source={G_IMAGE(image)} style={styles.lineIcon} />
    <Text style={[ViewProps.TEXT_NOTE, styles.lineText]}>{text}</Text>
  </View>
);

/**
 * Shows the cover, the title, the tags and the facts about joining. The row of tags is left out
 * when there are none, so that it adds no gap.
 */
export function HeaderSection({ group, report }: GroupBodyProps) {
  const { title, memberCnt, levelInfo } = group;
  // Only a course has enrolment info of its own; other groups get the fixed text that one can
  // start at once. If a course has an empty one, its line is left out.
  const enrolment = group instanceof CourseDetailEntity ? group.enrollInfo : '现在报名，马上开始';
  const tags = group.getTags();
  return (
    <View style={styles.header}>
      <GroupCover group={group} onPressPlay={() => report('onPressPlayVideo')} />
      <View style={styles.texts}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {tags.length > 0 && (
          <View style={styles.tags}>
            {tags.map((tag, index) => (
              <EdifyTag key={index} text={tag} />
            ))}
          </View>
        )}
        <Line image="group_joincnt.png" text={`${memberCnt}名宝宝已加入`} />
        {enrolment ? <Line image="group_punch_gray.png" text={enrolment} /> : null}
        <LevelBadge level={levelInfo} style={styles.level} onPress={() => report('onPressLeverInfo')} />
      </View>
    </View>
  );
}

/**
 * Gives back the missing ad itself when there is none, which React draws as nothing.
 */
export const AdSection = ({ ad, report }: GroupBodyProps) =>
  ad && (
    <WidePicture
      label="活动广告"
      url={ad.coverUrl}
      width={CARD_WIDTH}
      style={styles.ad}
      onPress={() => report('onPressAd', ad)}
    />
  );

/**
 * Lists each award plan of the group, whatever way of joining it belongs to, and says below that
 * only the awards of the chosen way can be claimed. The picture for the first award stands above
 * the plans, if the group has one.
 */
export const AwardSection = ({ group, type, report }: GroupBodyProps) => {
  // Changes only the wording: title, hint and footnote. The plans are drawn the same way for all
  // types.
  const isActivity = type === PunchType.activity;
  return (
    <Section title={isActivity ? '活动奖励' : '打卡奖励'} action="查看全部" onPress={() => report('onPressAllAward')}>
      <Text style={ViewProps.TEXT_NOTE}>
        {isActivity ? '坚持学习，可获得丰厚奖品哦！' : '坚持打卡，可获得丰厚奖品哦！'}
      </Text>
      {group.firstAwardAd ? (
        <ImageView
          accessibilityLabel="首次奖励"
          resizeMode="cover"
          source={G_URI_IMAGE(group.firstAwardAd)}
          style={styles.banner}
          onPress={() => report('onPressFirstAwardNoJoin')}
        />
      ) : null}
      {group.groupAwards.map((plan, index) => (
        <AwardView
          key={index}
          type={plan.awardType}
          awardEntity={plan}
          onPressAwardImage={(award) => report('onPressAwardImage', award)}
        />
      ))}
      <Text style={[ViewProps.TEXT_SMALL, styles.footnote]}>
        {isActivity
          ? '注：免费加入，仅可领取免费奖励；付费加入，仅可领取付费奖励。'
          : '选定加入方式后，仅可领取相对应的奖励'}
      </Text>
    </Section>
  );
};

/**
 * Shows the article as a web page that starts 50 high. The page passes onShown to learn when the
 * article has loaded.
 */
export function IntroSection({ type, intro, report, onShown }: GroupBodyProps & { onShown: () => void }) {
  const title = type === PunchType.activity ? '活动介绍' : '课程介绍';
  // The failed notice takes the place of the whole card, title included, so its text has to name
  // the section. No article is mounted then, and onShown isn't called until a later load succeeds.
  if (intro.status === 'failed') {
    return <NotLoaded text={`${title}加载失败`} onPress={() => report('onReloadIntro')} />;
  }
  // Before the text arrives, the article is mounted with an empty string, so the card and its
  // title are there from the start. The width is fixed to that of the card.
  return (
    <Card>
      <SectionTitle title={title} />
      <IntroPage
        source={{ html: intro.value ?? '' }}
        initHeight={50}
        style={{ width: CARD_WIDTH }}
        onLoadEnd={onShown}
        onPressItem={(message) => report('onWebPress', message)}
      />
    </Card>
  );
}

/**
 * Has no picture for an empty list: the title and the hint would stand alone, so whether the
 * section is wanted at all is for the page to decide.
 */
export const ResourceSection = ({ group, report }: GroupBodyProps<DayDetailEntity>) => (
  <Section title="配套熏陶">
    <Text style={ViewProps.TEXT_NOTE}>课程配套资源，推荐适龄的熏陶课程或相关拓展知识。</Text>
    {group.materials.map((resource, index) => (
      <WidePicture
        key={index}
        label={`配套资源${index + 1}`}
        url={resource.imgUrl}
        width={BODY_WIDTH}
        style={styles.resource}
        onPress={() => report('onPressResource', resource)}
      />
    ))}
  </Section>
);

/**
 * Lists the tasks by title, with a button to try one out. That button needs both a task that
 * allows it and a type other than activity. The link to the picture for sharing shows only if the
 * group has an outlineKeyUrl.
 */
export function OutlineSection({ group, type, report }: GroupBodyProps) {
  const isActivity = type === PunchType.activity;
  return (
    <Card>
      <SectionTitle
        title={isActivity ? '活动大纲' : '课程大纲'}
        action={group.outlineKeyUrl ? '查看分享图' : undefined}
        onPress={() => report('onCheckOutLineImage')}
      />
      <View style={styles.rows}>
        {group.tasks.map((task, index) => (
          <Row
            key={index}
            title={task.title}
            right={
              task.canTryListening &&
              !isActivity && (
                <NButton
                  isSmall
                  isBordered
                  text="试听"
                  leftImage={<ImageView source={G_IMAGE('icon_group_play_1.png')} style={styles.try} />}
                  onPress={() => report('onPressTryTrack', task)}
                />
              )
            }
          />
        ))}
      </View>
      <View style={styles.more}>
        <NButton isSmall isBordered text="查看全部" onPress={() => report('onCheckAllOutLine')} />
      </View>
    </Card>
  );
}

/**
 * Text and picture are each optional. The picture is limited to the inner width of the section,
 * and the action opens the full adjustment.
 */
export const AdjustSection = ({ group, report }: GroupBodyProps<DayDetailEntity>) => (
  <Section title="课程调整" action="查看调整" onPress={() => report('onPressAdjustNoJoin')}>
    {group.fullAgeInfo ? <Text style={ViewProps.TEXT_BODY}>{group.fullAgeInfo}</Text> : null}
    {group.fullAgeImage ? (
      <SizeImage source={G_URI_IMAGE(group.fullAgeImage)} limitWidth={BODY_WIDTH} style={styles.picture} />
    ) : null}
  </Section>
);

/**
 * Takes the album and a callback instead of the common props, so it doesn't depend on report. A
 * missing album still draws a row, with a placeholder picture and a count of 0.
 */
export const EdifySection = ({
  edifyAlbum,
  onPress,
}: Pick<GroupDetailEntity, 'edifyAlbum'> & { onPress: () => void }) => (
  <Card>
    <SectionTitle title="一键熏陶" />
    <Row
      title={edifyAlbum?.name}
      lines={`${edifyAlbum?.tracksCnt ?? 0}个音频`}
      left={<ImageView needPlaceholder source={G_URI_IMAGE(edifyAlbum?.coverUrl)} style={styles.album} />}
      right={<NButton isSmall text="加入熏陶" style={styles.join} onPress={onPress} />}
    />
  </Card>
);

/**
 * Shows at most the first count comments: with a count of 3 and 10 comments, the first 3. While
 * the comments have no value, only the title stands there. Each comment but the first has space
 * above it.
 */
export const TopicSection = ({ comments, count }: GroupBodyProps & { count: number }) => (
  <Section title="话题评论">
    {comments.value?.slice(0, count).map((idea, index) => (
      <CommentCell
        key={idea.ideaId}
        topicEntity={idea}
        rightType={RIGHT_TYPE.like_text}
        style={index > 0 && styles.comment}
      />
    ))}
  </Section>
);

/**
 * The margins and paddings here are counted into CARD_WIDTH and BODY_WIDTH above, so a change of
 * one needs a change of the other.
 */
const styles = StyleSheet.create({
  body: { padding: ViewProps.SPACE },
  header: { backgroundColor: ViewProps.BG_COLOR_2 },
  texts: { padding: ViewProps.SPACE, gap: 10 },
  title: { ...ViewProps.TEXT_HEADING, fontWeight: 'bold' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  lineIcon: { width: 16, height: 16 },
  lineText: { flex: 1 },
  level: { bottom: 50 },
  ad: { marginTop: ViewProps.SPACE, marginHorizontal: ViewProps.SPACE },
  banner: { height: G_PD_WIDTH(90), marginTop: 15, borderRadius: ViewProps.CORNER_SMALL, overflow: 'hidden' },
  footnote: { marginTop: 15 },
  resource: { marginTop: 15 },
  rows: { marginTop: 6 },
  try: { width: 12, height: 12, marginRight: 4 },
  more: { alignItems: 'center', paddingVertical: ViewProps.SPACE },
  picture: { marginTop: 10 },
  album: { width: 60, height: 60, borderRadius: ViewProps.CORNER_SMALL },
  join: { width: 84 },
  comment: { marginTop: 20 },
});
