import type { LineAd } from '@/domain/shared/ApiUtils';
import type { BaseController, Loaded } from '@/framework';
import type { Id } from '@/framework/records/Id';
import type { PagedRows } from '@/widgets/lists/PagedList';
import type { PageMessage } from '@/widgets/media/IntroPage';
import type { GroupTool, PunchType } from '../../GroupConsts';
import type { AwardEntity } from '../../records/AwardEntity';
import type { GroupResource } from '../../records/DayDetailEntity';
import type { GroupDetailEntity, JoinAction } from '../../records/GroupDetailEntity';
import type { GroupParams } from '../../records/GroupParams';
import type { IdeaEntity } from '../../records/IdeaEntity';
import type { PlayedTrack } from '../../records/PlayedTrack';
import type { TaskActivityEntity } from '../../records/TaskActivityEntity';
import type { TaskEntity, TaskWork } from '../../records/TaskEntity';
import type { TopicListEntity } from '../../records/TopicListEntity';
import type { GroupDetailView } from './GroupDetailView';

export type GroupTask = TaskEntity | TaskActivityEntity;

/** What a parent can do on the page of a group. */
export interface GroupDetailEvents {
  onBackPress: [];
  onReloadPress: [];
  onRightPress: [];
  onPressPlayVideo: [];
  onPressLeverInfo: [];
  onPressAd: [ad: LineAd];
  onPressAllAward: [];
  onPressAwardImage: [award: AwardEntity];
  onWebPress: [message: PageMessage];
  onReloadIntro: [];

  // Before the child has joined
  onPressFirstAwardNoJoin: [];
  onCheckOutLineImage: [];
  onCheckAllOutLine: [];
  onPressTryTrack: [task: TaskEntity];
  onPressEdify: [];
  onPressResource: [resource: GroupResource];
  onPressAdjustNoJoin: [];
  onPressAction: [action: JoinAction];
  /** All that the page shows is there. */
  allModuleLoad: [];

  // Afterwards
  onChangeTab: [from: number, to: number];
  onReloadTab: [code: string];
  onPresssFuctionItem: [tool: GroupTool];
  onPressAwardTips: [];
  onPressGetAward: [award: AwardEntity];
  onPressTodo: [task: TaskActivityEntity];
  onPressImage: [work: TaskWork];
  onPressCell: [work: TaskWork, isBook: boolean];
  onPressTopicCell: [topic: TopicListEntity];
  onPressJoinEdify: [];
  onPressJoinAgain: [];
}

export type Report = <Name extends keyof GroupDetailEvents>(name: Name, ...args: GroupDetailEvents[Name]) => void;

export interface GroupTab {
  code: string;
  name: string;
}

/** How the page of one kind of group differs from the others. */
export interface GroupPageArgs {
  type: PunchType;
  tools: readonly GroupTool[];
  tabs: readonly GroupTab[];
  /** The phone's app store allows no comments. */
  isNotShowComment: boolean;
}

export interface GroupPageState {
  detail: Loaded<GroupDetailEntity>;
  ad?: LineAd;
  /** The article, as HTML. */
  intro: Loaded<string>;
  comments: Loaded<IdeaEntity[]>;
  tasks: PagedRows<GroupTask>;
  lockedCount: number;
  topics: PagedRows<TopicListEntity>;
  played?: PlayedTrack;
  /** One of the resources was opened. */
  resourceIsRead: boolean;
}

/** What is drawn of a group, once it is there. */
export interface GroupBodyProps<Detail extends GroupDetailEntity = GroupDetailEntity>
  extends GroupPageArgs,
    Omit<GroupPageState, 'detail'> {
  group: Detail;
  report: Report;
}

/** The page's controller, as the delegates that act for it know it. */
export interface GroupPage extends BaseController<object, GroupDetailView> {
  /** Nothing while it isn't known. */
  readonly detail: GroupDetailEntity | undefined;
  /** As the pages about this group take it. */
  readonly group: GroupParams;
  /** The device that it was offered for, if for one alone. */
  readonly fd: Id | undefined;
  readonly tasks: readonly GroupTask[];
  reload(): void;
}
