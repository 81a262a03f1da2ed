/*
 * Draws the form for one schedule draft and turns presses into events. It keeps no copy of the
 * draft: times, content, ringtone and notes are read from the page's arguments at each render, so
 * whoever changes the draft must call reloadData to have it shown. Editing, saving and deleting
 * are left to whoever listens to the events.
 */
import type { ReactNode } from 'react';
import { repetitionOf, toClock } from '@/domain/weekPlan/weekdays';
import { BasePageView, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import type { ScheduleDraft } from '../../../rules/ScheduleDraft';

interface DetailsEvents {
  onPressAddTime: [];
  /**
   * The index is the slot's place in draft.slots, so it holds only until that list changes.
   */
  onPressUpTime: [index: number];
  onPressSelectTrack: [];
  onPressSelectAlbum: [];
  onPressSelectCourse: [];
  onPressSelectBook: [];
  onPressUpRereadAlbum: [];
  onPressSetNotes: [];
  onPressFinishEditing: [isNew: boolean];
  onPressDeleteSchedule: [];
}

/** The kinds that need something to play. */
const CONTENT_ROWS = {
  book: ['绘本', 'onPressSelectBook'],
  my_collect_album: ['专辑', 'onPressSelectAlbum'],
  reread: ['专辑', 'onPressUpRereadAlbum'],
  punch_course: ['打卡课程', 'onPressSelectCourse'],
} as const;

const NOTHING_CHOSEN = '请选择';

export class ScheduleDetailsView extends BasePageView<{ draft: ScheduleDraft; isEdit: boolean }, DetailsEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('添加日程');

  reloadData(): void {
    this.forceUpdate();
  }

  private renderTimes(): ReactNode {
    return (
      <Card>
        <SectionTitle title="时间" />
        {this.props.args.draft.slots.map(({ hour, minutes, weekdays }, index) => (
          <Row
            key={index}
            title={toClock(hour, minutes)}
            value={repetitionOf(weekdays)}
            onPress={() => this.emit('onPressUpTime', index)}
          />
        ))}
        <Row title="添加时间段" onPress={() => this.emit('onPressAddTime')} />
      </Card>
    );
  }

  /**
   * The ringtone and notes rows stand there for every kind, with a default text while their value
   * is empty.
   */
  private renderContent(): ReactNode {
    const { draft } = this.props.args;
    // remindType can be a kind that is not in the table; the cast adds undefined so that the check
    // below leaves the content row out. For 'reread' the row reads 专辑 and emits
    // onPressUpRereadAlbum.
    const content = CONTENT_ROWS[draft.remindType as keyof typeof CONTENT_ROWS] as
      | (typeof CONTENT_ROWS)[keyof typeof CONTENT_ROWS]
      | undefined;
    return (
      <Card>
        {content && (
          <Row title={content[0]} value={draft.contentName || NOTHING_CHOSEN} onPress={() => this.emit(content[1])} />
        )}
        <Row title="提醒铃声" value={draft.track.name || '默认铃声'} onPress={() => this.emit('onPressSelectTrack')} />
        <Row title="备注" value={draft.label || '未设置'} onPress={() => this.emit('onPressSetNotes')} />
      </Card>
    );
  }

  override renderChildren(): ReactNode {
    // Deleting is offered only for an existing schedule. Finishing passes !isEdit, so an edited
    // one sends isNew as false.
    const { isEdit } = this.props.args;
    const buttons = (
      <BottomBar>
        {isEdit && <NButton isBordered text="删除" onPress={() => this.emit('onPressDeleteSchedule')} />}
        <NButton text="完成" onPress={() => this.emit('onPressFinishEditing', !isEdit)} />
      </BottomBar>
    );
    return (
      <Page bottom={buttons}>
        {this.renderTimes()}
        {this.renderContent()}
      </Page>
    );
  }
}
