/*
 * Takes an idea for one topic and posts it to the server at most once. The page reports each
 * change of its text, which is kept here only to decide whether leaving needs a question. A press
 * on send brings the content along, which is checked for length, posted through callOnce and, on a
 * truthy result, followed by toast, callback and closing, in that order.
 */
import { BaseController, DApplication } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { UIKit } from '@/widgets/UIKit';
import { GroupApi } from '../../../api/GroupApi';
import type { PunchType } from '../../../GroupConsts';
import { TopicDetailEntity } from '../../../records/TopicDetailEntity';
import { LONGEST_IDEA } from '../longestIdea';
import { GroupVoteSuperView } from './GroupVoteSuperView';

interface WritingParams {
  title?: string;
  topicId: Id;
  groupId?: Id;
  groupType: PunchType;
  /** Hears when the idea was sent. */
  callback?: () => void;
}

/** Where a parent writes an idea on a topic. */
export class GroupVoteSuperController extends BaseController<WritingParams, GroupVoteSuperView> {
  private text = '';

  override async controllerMount({ title = '', topicId, groupType }: WritingParams): Promise<void> {
    this.mUid = String(topicId);
    this.attr = { groupType, topicId };
    const page = await this.initPageView(GroupVoteSuperView, { title });
    page
      .on('onChangeText', (text) => {
        this.text = text;
      })
      .on('onNaviRightItemPress', (idea) => void this.handleOnNaviRightItemPress(idea));
  }

  /**
   * An empty text lets the page go at once; a single space already makes it ask.
   */
  override canLeave(): boolean | Promise<boolean> {
    return this.text === '' || askToLeave(this);
  }

  @TrackDecorators.highTrack('attr', 0)
  async handleOnNaviRightItemPress({ content }: { content: string }): Promise<void> {
    // Length counts UTF-16 units, so 😀 counts as two. Exactly LONGEST_IDEA units still pass.
    if (content.length > LONGEST_IDEA) {
      UIKit.showConfirmDialog(this, '提示', `想法内容不能超过${LONGEST_IDEA}个字符`);
      return;
    }
    const { groupType, topicId, groupId: relationId = 0 } = this.getParams();
    const send = () => GroupApi.postIdeaToTopic(groupType, topicId, { content, relationId });
    // A family writes once on a topic.
    const findSent = async () => {
      const { data } = await GroupApi.getTopicDetail(groupType, topicId, relationId);
      return TopicDetailEntity.entityWithObject(data).hasWritten ? data : undefined;
    };
    // A falsy result ends here, so the page stays open with its text.
    if (!(await callOnce<object>(this, send, { find: findSent }))) return;
    DApplication.showToast('发表成功');
    this.emitCallbackListener('callback');
    this.dissmissViewController();
  }
}
