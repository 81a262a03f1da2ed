/*
 * Draws what a group awards: a picture, the awards for joining, the awards for punching in, and a
 * bar at the foot for joining. All of it is worked out on each render from the loaded value, the
 * page's args and isJoined; nothing but the bar depends on isJoined. Presses leave as events for
 * the controller to handle. The novice guide reaches into the page through `targets` and
 * `showAwards`, which are public for that reason.
 */
import { createRef, type ReactNode } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { type Loaded, Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { GuideTargets } from '@/widgets/flows/GuideTargets';
import { ScrollRow } from '@/widgets/lists/ScrollRow';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import { AwardShowEnum, PunchType } from '../../../GroupConsts';
import type { AwardEntity } from '../../../records/AwardEntity';
import type { AwardShowEntity } from '../../../records/AwardShowEntity';
import type { JoinAction } from '../../../records/GroupDetailEntity';
import { AwardImage } from '../../../widgets/AwardImage';
import { CouponButtonText, GroupBottomView } from '../../../widgets/GroupBottomView';
import { Tips } from '../../../widgets/Tips';
import { AwardBothPlansList } from './AwardBothPlansList';
import { AwardOnePlanList } from './AwardOnePlanList';

interface AwardShowArgs {
  groupType: PunchType;
  /** The way to join that is confirmed here; without one the page offers all. */
  buyType?: JoinAction['type'];
}

interface AwardShowEvents {
  onPressAward: [award: AwardEntity];
  onPressAction: [action: JoinAction];
  onPressSure: [];
}

/**
 * Both the height of the picture and the distance that showAwards scrolls, so the two stay in
 * step.
 */
const PICTURE_HEIGHT = G_PD_WIDTH(200);

/**
 * The title is a picture with its text drawn in, so the words go along as its accessibility label.
 * An empty or missing info leaves no gap under it.
 */
const SectionHeader = ({ picture, title, info }: { picture: ImageName; title: string; info?: string | null }) => (
  <View style={styles.sectionHeader}>
    <ImageView accessibilityLabel={title} source={G_IMAGE(picture)} style={styles.sectionTitle} />
    {info ? <Text style={[ViewProps.TEXT_SMALL, styles.info]}>{info}</Text> : null}
  </View>
);

/**
 * Joining is kept beside the loaded value, since it is learnt through showJoined and not with the
 * awards.
 */
interface AwardShowState extends Loaded<AwardShowEntity> {
  isJoined: boolean;
}

/** All awards of a group by the days that they take, and the ways to join it. */
export class GroupAwardShowView extends ValuePageView<AwardShowEntity, AwardShowArgs, AwardShowEvents, AwardShowState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('奖励', G_IMAGE('icon_about.png'), undefined, {
    style: { borderBottomWidth: 0 },
    rightButtonStyle: { width: 20, height: 20 },
  });
  override hasIPhoneXBottom = true;
  override state: AwardShowState = { status: 'loading', isJoined: false };

  /**
   * Handed only to the list of both plans; the list of a single plan gets no targets.
   */
  readonly targets = new GuideTargets();
  private readonly scroller = createRef<ScrollViewInstance>();

  showJoined(): void {
    this.setState({ isJoined: true });
  }

  /**
   * An arrow function, because the guide takes it off the page by destructuring and calls it
   * without `this`. It brings the picture's lower edge to the top of the scrolled area, and does
   * nothing while no ScrollView is mounted.
   */
  readonly showAwards = (): void => this.scroller.current?.scrollTo({ y: PICTURE_HEIGHT });

  /**
   * One function for the whole life of the view, so the lists get the same prop on every render.
   */
  private readonly pressAward = (award: AwardEntity): void => this.emit('onPressAward', award);

  private get isCourse(): boolean {
    return this.props.args.groupType === PunchType.course;
  }

  /**
   * Without awards for joining the title is left out too. The label for an award prefers its info,
   * and falls back to its name when the info is empty, while the caption under the picture shows
   * the info alone.
   */
  private renderFirstAwards({ firstAward }: AwardShowEntity): ReactNode {
    if (!firstAward?.awards.length) return null;
    return (
      <>
        <SectionHeader picture="group_free_header.png" title="首次加入奖励" info={firstAward.info} />
        <ScrollRow style={styles.firstAwards} contentContainerStyle={styles.firstAwardRow}>
          {firstAward.awards.map((award, index) => (
            <View key={index} style={styles.firstAward}>
              <AwardImage
                image={award.coverUrl}
                label={award.info || award.name}
                mask={award.mask}
                onPress={() => this.pressAward(award)}
              />
              <Text noFit numberOfLines={1} style={styles.caption}>
                {award.info}
              </Text>
            </View>
          ))}
        </ScrollRow>
      </>
    );
  }

  /**
   * Chooses the list by the type of the plans: ALL gets the list with both plans side by side, and
   * any other type the list of one plan, where isFree tells FREE from the rest.
   */
  private renderPlans(awards: AwardShowEntity): ReactNode {
    const plans = awards.handleAllAwards();
    const hasFirst = awards.getFirstAwards().length > 0;
    // The note that there is nothing stands only on a page with no awards at all. If awards for
    // joining are there, they are enough and this part stays away.
    if (!plans) return hasFirst ? null : <Empty />;
    // Activities are counted in times and every other type of group in days.
    const list = {
      unit: this.props.args.groupType === PunchType.activity ? '次' : '天',
      onPressAward: this.pressAward,
    };
    return (
      <>
        <SectionHeader
          picture={hasFirst ? 'group_task_star.png' : 'group_task.png'}
          title="打卡奖励"
          info={awards.taskAward?.info}
        />
        {plans.type === AwardShowEnum.ALL ? (
          <AwardBothPlansList {...list} rows={plans.awards} targets={this.targets} />
        ) : (
          <AwardOnePlanList {...list} rows={plans.awards} isFree={plans.type === AwardShowEnum.FREE} />
        )}
      </>
    );
  }

  /**
   * The order of the checks matters: once the child is in, the disabled button replaces both the
   * offers and the confirmation, whatever buyType says.
   */
  private renderBottom({ joinAction }: AwardShowEntity): ReactNode {
    const { buyType } = this.props.args;
    if (this.state.isJoined) {
      return (
        <BottomBar>
          <NButton disabled text="已加入" />
        </BottomBar>
      );
    }
    // With no way chosen yet, the pressed action must travel with the event. The confirm button
    // below sends none, because the controller has the buyType in its own params.
    if (!buyType) {
      return <GroupBottomView joinAction={joinAction} onPressAction={(action) => this.emit('onPressAction', action)} />;
    }
    const title = buyType === 'FREE' ? '确认免费加入' : '确认付费加入';
    // Only a join that isn't free shows an amount, taken from the group's PAY action. If there is
    // no such action, `paid` is undefined and no content is drawn in place of the button's text.
    const paid = buyType === 'FREE' ? undefined : joinAction.find(({ type }) => type === 'PAY');
    return (
      <BottomBar>
        <NButton
          text={title}
          renderContent={paid && (() => <CouponButtonText title={title} amount={paid.amount} />)}
          onPress={() => this.emit('onPressSure')}
        />
      </BottomBar>
    );
  }

  override renderChildren(): ReactNode {
    const { value } = this.state;
    // False for anything but a course and undefined before the value is there. It is tested with a
    // ternary below so that an empty string becomes null: React Native doesn't accept a bare
    // string outside a Text.
    const duration = this.isCourse && value?.getGetAwardDuration();
    // The bar at the foot waits for the value like the body does, so nobody can join before the
    // awards are there to see.
    return (
      <Page
        isFixed
        {...this.loading}
        style={styles.page}
        bottom={
          value && (
            <>
              {this.isCourse && <Tips tips={value.getTipsText()} style={styles.enrolment} />}
              {this.renderBottom(value)}
            </>
          )
        }
      >
        {value && (
          <>
            {duration ? <Tips tips={duration} /> : null}
            <ScrollView ref={this.scroller} showsVerticalScrollIndicator={false}>
              <ImageView resizeMode="cover" source={G_URI_IMAGE(value.awardImgUrl)} style={styles.picture} />
              <View style={styles.content}>
                <View style={styles.ground} />
                {this.renderFirstAwards(value)}
                {this.renderPlans(value)}
              </View>
            </ScrollView>
          </>
        )}
      </Page>
    );
  }
}

/**
 * `content` is pulled 36 up over the picture, and `ground` starts 25 further down, which leaves
 * its rounded top 36 - 25 = 11 above the picture's lower edge. The first title thus begins on the
 * picture and ends on the ground. `ground` has to stay the first child of `content`, as later
 * siblings are painted over it.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  picture: { width: '100%', height: PICTURE_HEIGHT, backgroundColor: ViewProps.COLOR_BG_LABEL },
  // The first title stands over the picture's edge.
  content: { marginTop: -36, paddingBottom: 25, alignItems: 'center' },
  ground: {
    ...StyleSheet.absoluteFill,
    top: 25,
    borderTopLeftRadius: ViewProps.CORNER,
    borderTopRightRadius: ViewProps.CORNER,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  sectionHeader: { alignItems: 'center', paddingBottom: ViewProps.SPACE },
  sectionTitle: { width: G_PD_WIDTH(294), height: 56 },
  info: { paddingHorizontal: ViewProps.SPACE, textAlign: 'center' },
  firstAwards: {
    flexGrow: 0,
    width: G_PD_WIDTH(345),
    marginBottom: 10,
    borderRadius: ViewProps.CORNER,
    backgroundColor: ViewProps.COLOR_LETTER_DATABG,
  },
  firstAwardRow: { padding: ViewProps.SPACE, gap: ViewProps.SPACE },
  firstAward: { width: G_PD_WIDTH(80) },
  caption: { ...ViewProps.TEXT_SMALL, marginTop: 6, textAlign: 'center' },
  enrolment: { textAlign: 'center' },
});
