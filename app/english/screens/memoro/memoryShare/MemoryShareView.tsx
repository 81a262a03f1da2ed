/*
 * Lays out the picture that is to be shared and, around it, the controls that must not be in it.
 * What lies inside SharedPicture belongs to the picture; the controller gets hold of that node
 * through getShareContentNode. The figures and questions of the day are in the state, as they may
 * arrive later, while the other parts stay as the opener gave them. The status holds back the
 * share button until there is something to send.
 */
import { createRef, type ReactNode } from 'react';
import { type HostInstance, ScrollView, StyleSheet, View } from 'react-native';
import type { BabyEntity } from '@/domain/babies/BabyEntity';
import { type Loaded, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { SharedPicture } from '@/widgets/basic/Image';
import { ImageView } from '@/widgets/basic/ImageView';
import { BabyHeaderView } from '@/widgets/common/BabyHeaderView';
import { BottomButton } from '@/widgets/common/BottomButton';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { CalendarEntity } from '../../../records/CalendarEntity';
import type { MemoryQAEntity } from '../../../records/MemoryQAEntity';
import type { MemoryUnitEntity } from '../../../records/MemoryUnitEntity';
import { ChartBar } from '../../../widgets/ChartBar';
import { ChartBarHorizontal } from '../../../widgets/ChartBarHorizontal';
import { KnowledgeTypes } from '../../../widgets/KnowledgeTypes';
import { MemoryQACell } from '../../../widgets/MemoryQACell';
import { MemoryUnitCell } from '../../../widgets/MemoryUnitCell';
import { QrFooter } from '../../../widgets/QrFooter';
import { StudyCalendar } from '../../../widgets/StudyCalendar';
import { KNOWLEDGE_TITLE, weighKnowledge } from '../../../widgets/weighKnowledge';
import { ShareTitleFrame } from './ShareTitleFrame';

/**
 * Fixed for the life of the page. The day's figures and the questions are only starting values
 * here, since the state takes them over and loading replaces them there.
 */
interface MemoryShareArgs {
  day: string;
  baby: BabyEntity;
  daily?: MemoryUnitEntity;
  questions: MemoryQAEntity[];
  overall?: MemoryUnitEntity;
  latestDurations?: MemoryUnitEntity;
  latestKnowledges?: MemoryUnitEntity;
  details?: MemoryUnitEntity[];
  dates?: CalendarEntity[];
  /** The types of knowledge are drawn as rings, too. */
  hasRings: boolean;
}

/**
 * Holds just what a load can change. The remaining parts are read from the arguments in each
 * render.
 */
interface MemoryShareState {
  daily?: MemoryUnitEntity;
  questions: MemoryQAEntity[];
  status: Loaded<unknown>['status'];
}

/** More of them make a picture that nobody reads. */
const MOST_QUESTIONS = 10;
/**
 * Shared by both charts, so the upright and the lying bars take up the same space on the picture.
 */
const CHART_SIZE = { width: G_PD_WIDTH(345) - 2 * ViewProps.SPACE, height: 200, barWidth: 14 };

export class MemoryShareView extends StatePageView<
  MemoryShareArgs,
  { onBackPress: []; onPressShare: []; onReloadPress: [] },
  MemoryShareState
> {
  override hasIPhoneXBottom = true;
  /**
   * Starts as ready, because content from the opener needs no loading. If the controller has to
   * load the day, it reports the status itself.
   */
  override state: MemoryShareState = {
    daily: this.props.args.daily,
    questions: this.props.args.questions,
    status: 'ready',
  };

  private readonly content = createRef<HostInstance>();

  getShareContentNode(): HostInstance | null {
    // Null as long as the picture is not mounted, so callers have to expect that.
    return this.content.current;
  }

  private renderFigures(unit?: MemoryUnitEntity): ReactNode {
    // No unit means no frame either, so an empty title never gets onto the picture.
    if (!unit) return null;
    return (
      <ShareTitleFrame title={unit.title}>
        <MemoryUnitCell cell={unit} />
      </ShareTitleFrame>
    );
  }

  private renderContent(): ReactNode {
    const { day, dates, overall, latestKnowledges, latestDurations, details, hasRings } = this.props.args;
    const { daily, questions } = this.state;
    // Questions, at least two figures, or an overall unit count as studied. A day with one figure,
    // no questions and no overall unit gets the empty notice. That notice also asks for daily, so
    // it does not appear while the day is still being loaded.
    const isStudied = questions.length > 0 || (daily && daily.items.length >= 2) || overall;
    // The calendar gets no handlers, as it is only a part of the picture. Of 12 questions the
    // first 10 are drawn, with their places 0 to 9 as keys. Types of knowledge that weigh nothing
    // are filtered out before the rings are drawn. In a window 375 wide, a ring measures (375 -
    // 90) / 3 = 95.
    return (
      <>
        {dates && (
          <ShareTitleFrame title="学习日历">
            <StudyCalendar date={day} dates={dates} style={styles.calendar} />
          </ShareTitleFrame>
        )}
        {daily && daily.items.length >= 2 && this.renderFigures(daily)}
        {questions.slice(0, MOST_QUESTIONS).map((question, index) => (
          <MemoryQACell key={index} isSharePage data={question} />
        ))}
        {daily && !isStudied && (
          <View style={styles.nothing}>
            <Empty />
          </View>
        )}
        {this.renderFigures(overall)}
        {latestKnowledges && latestKnowledges.items.length > 0 && (
          <ShareTitleFrame title={latestKnowledges.title}>
            <ChartBar {...CHART_SIZE} datas={latestKnowledges.items} colors={['#59C2FF', '#B3E3FF']} />
          </ShareTitleFrame>
        )}
        {latestDurations && latestDurations.items.length > 0 && (
          <ShareTitleFrame title={latestDurations.title}>
            <ChartBarHorizontal {...CHART_SIZE} datas={latestDurations.items} colors={['#FFB604', '#FFE299']} />
          </ShareTitleFrame>
        )}
        {details && (
          <ShareTitleFrame title={KNOWLEDGE_TITLE}>
            <KnowledgeTypes
              details={details.filter((unit) => weighKnowledge(unit) > 0)}
              hasRings={hasRings}
              ringSize={(G_WIN_WIDTH - 90) / 3}
              tint="40"
            />
          </ShareTitleFrame>
        )}
      </>
    );
  }

  override renderChildren(): ReactNode {
    const { daily, status } = this.state;
    // Back and share buttons stand outside SharedPicture and so stay off the picture. The error is
    // inside it, but the share button is disabled on failure, so no picture is sent with the error
    // on it. The back button comes after the loading cover and is drawn above it. The footer with
    // the code waits for daily, so it does not stand alone below an empty page while the day is
    // loading.
    return (
      <View style={styles.page}>
        <ScrollView showsVerticalScrollIndicator={false}>
          <SharedPicture ref={this.content} style={styles.picture}>
            <View style={styles.parts}>
              <View style={styles.head}>
                <BabyHeaderView isLogin baby={this.props.args.baby} style={styles.baby} />
                <ImageView source={G_IMAGE('memory_share_header.png')} style={styles.children} />
              </View>
              {this.renderContent()}
              {status === 'failed' && (
                <GroupNetErrorView style={styles.failed} onReloadPress={() => this.emit('onReloadPress')} />
              )}
            </View>
            {daily && (
              <QrFooter
                picture="icon_mirelo_share.png"
                qr={G_IMAGE('icon_mirelo_qr.png')}
                caption="长按识别，了解更多"
              />
            )}
          </SharedPicture>
        </ScrollView>
        {status === 'loading' && <LoadingCover top={ViewProps.NAV_HEIGHT} />}
        <Button accessibilityLabel="返回" style={styles.back} onPress={() => this.emit('onBackPress')}>
          <ImageView source={G_IMAGE('back_invert.png')} style={styles.backPicture} />
        </Button>
        <BottomButton
          text="我要分享"
          disabled={status === 'loading' || status === 'failed'}
          onPress={() => this.emit('onPressShare')}
        />
      </View>
    );
  }
}

/**
 * The picture repeats the background of the page, because it has to carry its own colour once it
 * is taken out of the page. The top padding of its parts leaves a strip as high as the navigation
 * bar, where the absolutely placed back button floats. In the head the drawing has a fixed width,
 * and the child's data gets whatever is left of the row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: G_STATUS_HEIGHT, backgroundColor: ViewProps.COLOR_MAIN },
  picture: { backgroundColor: ViewProps.COLOR_MAIN },
  parts: {
    gap: ViewProps.SPACE,
    paddingTop: G_NAVBAR_HEIGHT,
    paddingBottom: 24,
    paddingHorizontal: G_PD_WIDTH(15),
  },
  head: { height: G_PD_WIDTH(112), flexDirection: 'row', alignItems: 'center' },
  baby: { flex: 1, width: 'auto' },
  children: { width: G_PD_WIDTH(208), height: G_PD_WIDTH(112) },
  calendar: { alignSelf: 'center', paddingBottom: 0 },
  nothing: { borderRadius: ViewProps.CORNER, backgroundColor: ViewProps.BG_COLOR_2 },
  failed: {
    flex: 0,
    flexBasis: 'auto',
    paddingBottom: 40,
    borderRadius: ViewProps.CORNER,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  back: {
    position: 'absolute',
    top: G_STATUS_HEIGHT,
    left: 0,
    width: 50,
    height: G_NAVBAR_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  backPicture: { width: 24, height: 24 },
});
