/*
 * Draws the album page: the course header over tabs, with a button below to join or leave. The
 * controller fills the state bit by bit, with detail, html, track count and tab lists arriving
 * separately, so each part must stand without the others. Presses are only emitted; the controller
 * decides what they do.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CommentListComponent } from '@/domain/comments/CommentListComponent';
import { type Loaded, ViewProps } from '@/framework';
import type { CommentType } from '@/framework/enums';
import type { Id } from '@/framework/records/Id';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { PListView } from '@/widgets/lists/PListView';
import type { PageMessage } from '@/widgets/media/IntroPage';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { HPageViewHoc } from '@/widgets/tabs/HPageViewHoc';
import { type CodedTab, NO_TABS } from '@/widgets/tabs/PagedTabs';
import type { TabListProps } from '@/widgets/tabs/PagedTabView';
import { PageFlatList } from '@/widgets/tabs/tabPages';
import type { EdifyAlbumScheduleModel } from '../../../records/EdifyAlbumScheduleModel';
import type { EdifyTrackModel } from '../../../records/EdifyTrackModel';
import { LEARNING_TYPE } from '../../../records/learning';
import { summarizeLesson } from '../../../rules/daySummary';
import { ArticlePage } from '../../../widgets/ArticlePage';
import { DayRow } from '../../../widgets/DayRow';
import { EdifyTrackItem } from '../../../widgets/EdifyTrackItem';
import { HeaderTabs } from '../../../widgets/HeaderTabs';
import { CourseHeader } from './CourseHeader';
import type { CourseDetail } from './EdifyAlbumDetailNewController';

/**
 * The controller uses these values to open tabs and to choose what to load, and renderTab uses
 * them to choose what to draw, so a new code needs both. The controller takes ModuleCode from here
 * as a value, while only a type is imported from there, which keeps the two modules from needing
 * each other at run time.
 */
export const ModuleCode = { Intro: 'intro', Schedule: 'schedule', Comment: 'comment', Resource: 'resource' } as const;
export type CourseTab = CodedTab;

type Row = EdifyAlbumScheduleModel | EdifyTrackModel;

interface DetailEvents {
  onReloadPress: [];
  onPressJoinSchedule: [];
  onAddTime: [];
  onModifyTime: [index: number];
  onPressScheduleItem: [day: EdifyAlbumScheduleModel];
  onPressProgressAdjust: [];
  onPressResourceItem: [tracks: EdifyTrackModel[], index: number];
  onPressResourceMore: [tracks: EdifyTrackModel[], index: number];
  onPressStar: [star: number, id: Id, type: CommentType];
  onPressLevelInfo: [];
  onWebPress: [message: PageMessage];
}

interface DetailState extends TabsState<CourseTab, Row> {
  detail?: CourseDetail;
  /** What the course is about; nothing while it is loading. */
  html?: string;
  status: Loaded<unknown>['status'];
  trackCount: number;
  isOutSource: boolean;
}

/**
 * Made once at module level: wrapping inside a render would give a new component type each time,
 * and React would mount the list afresh and lose its state.
 */
const DayList = HPageViewHoc(PListView<EdifyAlbumScheduleModel>);
const TrackList = HPageViewHoc(PListView<EdifyTrackModel>);

export class EdifyAlbumDetailNewView extends TabsPageView<object, DetailEvents, DetailState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('熏陶专辑详情');
  override hasIPhoneXBottom = false;
  override state: DetailState = { status: 'loading', shown: NO_TABS, trackCount: 0, isOutSource: false };

  private renderDays(list: TabListProps<Row>, { record }: CourseDetail): ReactNode {
    // Progress can be adjusted only in a joined course, and only in this learning mode; otherwise
    // the title has no action.
    const canAdjust = record.isJoin() && record.learningMode === LEARNING_TYPE.SUPER_EBBINGHAUS;
    // The rows are typed as days or tracks together. The cast holds because renderTab sends a list
    // here only for the schedule tab.
    return (
      <DayList
        {...(list as TabListProps<EdifyAlbumScheduleModel>)}
        ListHeaderComponent={
          list.paged.rows.length > 0 ? (
            <View style={{ paddingBottom: ViewProps.SPACE }}>
              <SectionTitle
                title="最近排期"
                action={canAdjust ? '进度调整' : undefined}
                onPress={() => this.emit('onPressProgressAdjust')}
              />
            </View>
          ) : undefined
        }
        renderItem={({ item }) => (
          <DayRow
            day={item.learnDays}
            summary={summarizeLesson(item.contents, record.learningMode)}
            onPress={() => this.emit('onPressScheduleItem', item)}
          />
        )}
      />
    );
  }

  private renderTracks(list: TabListProps<Row>): ReactNode {
    // total is the count for the whole list, while rows holds the pages read so far: with 450
    // tracks and 200 a page, the title says 450 when 200 rows are there.
    const { rows, total } = list.paged;
    const hasInfo = !this.state.isOutSource;
    // A press hands over all loaded rows with the index, since the player and the options dialog
    // both take the list.
    const tracks = rows as EdifyTrackModel[];
    return (
      <TrackList
        {...(list as TabListProps<EdifyTrackModel>)}
        ListHeaderComponent={rows.length > 0 ? <SectionTitle title={`全部音频（${total}）`} /> : undefined}
        renderItem={({ item, index }) => (
          <EdifyTrackItem
            index={index}
            item={item}
            showInfo={hasInfo}
            showMore={hasInfo}
            onItemPress={() => this.emit('onPressResourceItem', tracks, index)}
            onMorePress={() => this.emit('onPressResourceMore', tracks, index)}
          />
        )}
      />
    );
  }

  private renderTab(code: string, list: TabListProps<Row>, detail: CourseDetail): ReactNode {
    // The html is passed on even while undefined, since the intro tab opens before the article has
    // come.
    if (code === ModuleCode.Intro) {
      return <ArticlePage html={this.state.html} onWebPress={(message) => this.emit('onWebPress', message)} />;
    }
    if (code === ModuleCode.Schedule) return this.renderDays(list, detail);
    if (code === ModuleCode.Resource) return this.renderTracks(list);
    // Whatever is left is drawn as comments, so a new tab needs its branch above this line. Id and
    // type go back with the star, so the controller can open the comment page without looking them
    // up.
    const { commentResourceId, commentResourceType } = detail.record;
    return (
      <CommentListComponent
        uid={commentResourceId}
        type={commentResourceType}
        ContainerPageView={PageFlatList}
        onPressStar={(star) => this.emit('onPressStar', star, commentResourceId, commentResourceType)}
      />
    );
  }

  override renderChildren(): ReactNode {
    // Loader and failure page are only for a state without a detail; a failed refresh goes on
    // showing the old one. Without a detail isJoin gives undefined and the button has its joining
    // text, but joinOrLeave returns when there is no record.
    const { detail, status, trackCount } = this.state;
    return (
      <Page
        isFixed
        isLoading={!detail && status !== 'failed'}
        isFailed={!detail && status === 'failed'}
        onReloadPress={() => this.emit('onReloadPress')}
        bottom={
          <BottomBar>
            <NButton
              isBordered={detail?.record.isJoin()}
              text={detail?.record.isJoin() ? '从熏听中删除' : '加入熏听'}
              onPress={() => this.emit('onPressJoinSchedule')}
            />
          </BottomBar>
        }
      >
        {detail && (
          <HeaderTabs
            initHeight={230}
            {...this.tabs}
            header={
              <CourseHeader
                detail={detail}
                trackCount={trackCount}
                onPressCover={() => this.emit('onPressLevelInfo')}
                onAddTime={() => this.emit('onAddTime')}
                onModifyTime={(index) => this.emit('onModifyTime', index)}
              />
            }
            renderPage={({ tab, list }) => this.renderTab(tab.code, list, detail)}
          />
        )}
      </Page>
    );
  }
}
