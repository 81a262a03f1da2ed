/*
 * Draws one lesson: its settings, its time, its tracks and a button that leads to the album. What
 * it shows comes from the state that the controller fills in, and presses go back as events. Once
 * a lesson is there it stays on screen whatever the status says; loading and failure take over the
 * page just while there is none. Several areas are marked as targets, so that the controller can
 * run a guide over them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlbumItem } from '@/domain/albums/AlbumItem';
import { type Loaded, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { GuideTargets } from '@/widgets/flows/GuideTargets';
import { clockOfStart } from '@/widgets/lessons/lessonStart';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { AlgorithmKey } from '../../../records/AlgorithmModel';
import type { OldLesson } from '../../../records/OldLesson';
import { AlgorithmCard } from '../../../widgets/AlgorithmCard';
import { EdifyTimeSlotCell } from '../../../widgets/EdifyTimeSlotCell';

interface LessonEvents {
  onReloadPress: [];
  onPressSetting: [key: AlgorithmKey];
  onExplain: [key: AlgorithmKey | 'algorithm'];
  onPressTimeCell: [];
  onPressAudition: [];
  onPressJumpAlbum: [];
}

interface LessonState {
  /**
   * Missing until the first load succeeds.
   */
  lesson?: OldLesson;
  status: Loaded<unknown>['status'];
}

export class EdifyLessonView extends StatePageView<object, LessonEvents, LessonState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('本节详情', '删除');
  override state: LessonState = { status: 'loading' };

  /**
   * The controller's guide uses the names 'settings', 'tracks' and 'detail'. The tracks are marked
   * just when there are some, so a lesson without any has no such target. AlgorithmCard gets the
   * same object for targets of its own.
   */
  readonly targets = new GuideTargets();

  private renderLesson(lesson: OldLesson): ReactNode {
    // The planned duration is in seconds and is divided by 60 for display: 1500 becomes 25
    // minutes. A track without a repeat count is shown as played once. With no tracks the listen
    // button is left out and a notice takes the place of the list.
    const { name, start, durationPlanned, tracks } = lesson;
    return (
      <>
        <View ref={this.targets.mark('settings')}>
          <AlgorithmCard
            hasProgress
            targets={this.targets}
            name={name}
            model={lesson}
            onPress={(key) => this.emit('onPressSetting', key)}
            onExplain={(key) => this.emit('onExplain', key)}
          />
          <Card isPadded>
            <Text style={styles.heading}>时间日期</Text>
            <EdifyTimeSlotCell
              weakText="本节时间"
              timeText={clockOfStart(start)}
              durationText={`预计播放${durationPlanned / 60}分钟`}
              onPressCell={() => this.emit('onPressTimeCell')}
            />
          </Card>
        </View>
        <View ref={tracks.length > 0 ? this.targets.mark('tracks') : undefined}>
          <Card>
            <View style={styles.tracksTitle}>
              <Text style={styles.title}>本节音频</Text>
              {tracks.length > 0 && (
                <NButton isSmall isBordered text="试听" onPress={() => this.emit('onPressAudition')} />
              )}
            </View>
            {tracks.map((track) => (
              <AlbumItem
                key={track.uid}
                isOneTrack
                album={track}
                showBottom={false}
                moreText={`${track.repeat ?? 1}次重复`}
              />
            ))}
            {tracks.length === 0 && <Empty text="本节没有学习内容~" />}
          </Card>
        </View>
      </>
    );
  }

  override renderChildren(): ReactNode {
    // Both flags ask for a missing lesson first. A refresh that fails after a good load therefore
    // leaves the old content in place, with no failure page over it. Any status other than
    // 'failed' counts as loading while there is no lesson.
    const { lesson, status } = this.state;
    return (
      <Page
        isLoading={!lesson && status !== 'failed'}
        isFailed={!lesson && status === 'failed'}
        onReloadPress={() => this.emit('onReloadPress')}
        bottom={
          <View ref={this.targets.mark('detail')}>
            <BottomBar>
              <NButton text="查看课程详情" onPress={() => this.emit('onPressJumpAlbum')} />
            </BottomBar>
          </View>
        }
      >
        {lesson && this.renderLesson(lesson)}
      </Page>
    );
  }
}

/**
 * The minimum height keeps the title row from shrinking when the listen button is absent, and
 * `flex: 1` on the title pushes that button to the right edge.
 */
const styles = StyleSheet.create({
  heading: { ...ViewProps.TEXT_HEADING, marginBottom: 10 },
  tracksTitle: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: ViewProps.SPACE },
  title: { ...ViewProps.TEXT_HEADING, flex: 1 },
});
