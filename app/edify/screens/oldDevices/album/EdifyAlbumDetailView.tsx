/*
 * Draws the detail page of one album in a plan, with its settings, lesson times and days as the
 * header of a paged list of tracks. The data comes in through the state and presses go out as
 * events; the view itself changes nothing but the fold of the day list. renderChildren chooses
 * between loading, failed, empty and the list, and passes renderHeader's result to the list so
 * that both scroll together. The list needs both `detail` and `model`, because the header is built
 * from the two.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TimeSlot } from '@/domain/weekPlan/TimetableCell';
import { type Loaded, Text, Utils, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { GuideTargets } from '@/widgets/flows/GuideTargets';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { AlbumPlanDetail } from '../../../records/AlbumPlanDetail';
import type { AlgorithmKey, AlgorithmModel } from '../../../records/AlgorithmModel';
import type { LessonTrack } from '../../../records/OldLesson';
import { planDaysOf, type SyllabusDay } from '../../../rules/planDays';
import { AlgorithmCard } from '../../../widgets/AlgorithmCard';
import { EdifyCourseCell } from '../../../widgets/EdifyCourseCell';
import { EdifySettingRow } from '../../../widgets/EdifySettingRow';
import { EdifyShowAllButton } from '../../../widgets/EdifyShowAllButton';
import { SettingsCard } from '../../../widgets/SettingsCard';
import { TimeSlotsCard } from '../../../widgets/TimeSlotsCard';

interface AlbumDetailEvents {
  onReloadPress: [];
  onReloadTracks: [];
  onScrollEnd: [];
  onPressSetting: [key: AlgorithmKey];
  onExplain: [key: AlgorithmKey | 'algorithm'];
  onPressAddTime: [];
  onPressTimeCell: [slot: TimeSlot, index: number];
  onPressLessonDay: [day: SyllabusDay];
  /**
   * The index counts within the tracks sent along with it, so a receiver must use the two
   * together.
   */
  onPressTrack: [tracks: LessonTrack[], index: number];
  onPressSure: [];
}

/**
 * Two loads are followed apart: `status` speaks for the detail, while the tracks carry their own
 * status inside `paged`. A failure of the tracks therefore leaves the settings in place.
 */
interface AlbumDetailState {
  unfoldHighSetting: boolean;
  status: Loaded<unknown>['status'];
  detail?: AlbumPlanDetail;
  model?: AlgorithmModel;
  slots: TimeSlot[];
  showBottom: boolean;
  paged: PagedRows<LessonTrack>;
  showsAllDays: boolean;
}

/**
 * With four days there is no button to show more; with five, the first four appear and the button
 * below them.
 */
const FIRST_DAYS = 4;

export class EdifyAlbumDetailView extends StatePageView<object, AlbumDetailEvents, AlbumDetailState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('课程详情', G_IMAGE('icon_navi_more.png'));
  override state: AlbumDetailState = {
    unfoldHighSetting: false,
    status: 'loading',
    slots: [],
    showBottom: false,
    paged: NOTHING_LOADED,
    showsAllDays: false,
  };

  readonly targets = new GuideTargets();

  /**
   * The days are worked out anew at each render from the lessons and the algorithm, so a changed
   * algorithm needs no extra step to show here. Without days the whole card goes, heading
   * included. Each `left` doubles as the React key and so has to be unique among the days.
   */
  private renderDays({ syllabusLessons, algorithm }: AlbumPlanDetail): ReactNode {
    const { showsAllDays } = this.state;
    const days = planDaysOf(syllabusLessons, algorithm);
    if (days.length === 0) return null;
    return (
      <SettingsCard>
        <Text style={ViewProps.TEXT_HEADING}>课程安排</Text>
        {days.slice(0, showsAllDays ? days.length : FIRST_DAYS).map(({ left, right, data }) => (
          <EdifySettingRow
            key={left}
            showMore
            title={left}
            content={right}
            onPressCell={() => this.emit('onPressLessonDay', data)}
          />
        ))}
        {days.length > FIRST_DAYS && (
          <EdifyShowAllButton unfold={showsAllDays} onPress={() => this.setState({ showsAllDays: !showsAllDays })} />
        )}
      </SettingsCard>
    );
  }

  /**
   * The key of the algorithm card follows `unfoldHighSetting`: when that goes from false to true,
   * React mounts a new card instead of updating the old one, so nothing the old card remembered
   * about its fold can outlive the change.
   */
  private renderHeader(detail: AlbumPlanDetail, model: AlgorithmModel): ReactElement {
    const { slots, unfoldHighSetting } = this.state;
    return (
      <View style={styles.header}>
        <AlgorithmCard
          key={String(unfoldHighSetting)}
          hasProgress
          targets={this.targets}
          name={detail.name}
          model={model}
          unfold={unfoldHighSetting}
          onPress={(key) => this.emit('onPressSetting', key)}
          onExplain={(key) => this.emit('onExplain', key)}
        />
        <TimeSlotsCard
          slots={slots}
          onAdd={() => this.emit('onPressAddTime')}
          onPress={(slot, index) => this.emit('onPressTimeCell', slot, index)}
        />
        {this.renderDays(detail)}
        <Text style={styles.tracks}>全部音频</Text>
      </View>
    );
  }

  /**
   * Loading and failure take over the page just while there is no detail. When a reload fails with
   * a detail already in the state, both flags are false and the old content stays.
   */
  override renderChildren(): ReactNode {
    const { detail, model, status, showBottom, paged } = this.state;
    // Tracks that are still loading or have failed count as present, so that the list is drawn and
    // can offer its own reload. With status "ready" and 0 rows this is false, and Empty replaces
    // the list together with its header.
    const hasTracks = paged.status !== 'ready' || paged.rows.length > 0;
    return (
      <Page
        isFixed
        isLoading={!detail && status !== 'failed'}
        isFailed={!detail && status === 'failed'}
        onReloadPress={() => this.emit('onReloadPress')}
        bottom={
          showBottom && (
            <BottomBar>
              <NButton text="保存" onPress={() => this.emit('onPressSure')} />
            </BottomBar>
          )
        }
      >
        {detail && !hasTracks && <Empty />}
        {detail && model && hasTracks && (
          <PListView
            paged={paged}
            ListHeaderComponent={this.renderHeader(detail, model)}
            onLoadMore={() => this.emit('onScrollEnd')}
            onPressReload={() => this.emit('onReloadTracks')}
            renderItem={({ item, index }) => (
              <EdifyCourseCell
                title={item.name}
                detail={Utils.formatMinSec(item.duration)}
                image={G_URI_IMAGE(item.coverUrl)}
                onPressCell={() => this.emit('onPressTrack', paged.rows, index)}
                style={styles.track}
              />
            )}
          />
        )}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  header: { paddingBottom: ViewProps.SPACE_SMALL },
  tracks: { ...ViewProps.TEXT_HEADING, marginTop: ViewProps.SPACE, marginLeft: ViewProps.SPACE },
  track: { paddingVertical: 8, paddingHorizontal: ViewProps.SPACE, backgroundColor: ViewProps.BG_COLOR_2 },
});
