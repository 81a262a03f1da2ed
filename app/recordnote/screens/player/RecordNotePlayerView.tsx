/*
 * Lays out the player page, with the sentences above and the controls at the bottom. Playing and
 * seeking go straight from the controls to the player; other presses are emitted as events for the
 * controller to answer. Both parts follow the player by themselves, so this view needn't be drawn
 * again as the sound moves on. What it does draw from is its fixed arguments and the loaded value
 * with its status.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { SentencePlayer } from '../../flows/SentencePlayer';
import { type NoteAction, RecordNoteConsts } from '../../RecordNoteConsts';
import type { RecordNoteDetailEntity } from '../../records/RecordNoteDetailEntity';
import type { RecordNoteSentenceEntity } from '../../records/RecordNoteSentenceEntity';
import { type PlayerButton, PlayerControls } from './PlayerControls';
import { SentenceList } from './SentenceList';

interface PlayerArgs {
  title: string;
  action: NoteAction;
  player: SentencePlayer;
  /** The page was opened from the list of the parents' own files. */
  showEchoHistory: boolean;
  hasMore: boolean;
}

/**
 * Each tuple lists what a handler is called with; an empty one means no arguments.
 */
interface PlayerEvents {
  onPressItem: [index: number];
  /** The child finds the sentence hard, or no longer does. */
  onPressCollect: [sentence: RecordNoteSentenceEntity];
  onPressEchoHistory: [];
  onPushToDevice: [];
  onPressCollectToCategory: [];
  onPressShareWeChat: [];
}

export class RecordNotePlayerView extends ValuePageView<RecordNoteDetailEntity, PlayerArgs, PlayerEvents> {
  /**
   * Built once from the arguments, so a title that changes later has to go through `rename`. With
   * `null` the right side of the bar has no label.
   */
  override navBarOptions = {
    ...ViewProps.NAVBAR_STYLE(this.props.args.title, this.props.args.hasMore ? '更多' : null),
    style: { borderBottomWidth: 0 },
  };
  override hasIPhoneXBottom = true;

  rename(title: string): void {
    this.setNavBarTitle(title);
  }

  /**
   * There is a right button in every case, but a left one only for `ECHO`; the other kinds just
   * offer sharing.
   */
  private findButtons(): { left?: PlayerButton; right: PlayerButton } {
    const { action, showEchoHistory } = this.props.args;
    if (action !== RecordNoteConsts.Action.ECHO) {
      const share = () => this.emit('onPressShareWeChat');
      return { right: { title: '分享微信', icon: 'record_note_icon_wechat.png', onPress: share } };
    }
    // Three cases matter: no ids (not loaded, or not collectable) make the button pale, `[]`
    // offers to collect, and `[11]` offers to take the track out again.
    const categoryIds = this.state.value?.categoryIds;
    // The pale button emits its event as well, since the controller is the one that tells why
    // collecting isn't possible.
    const collect = { isPale: !categoryIds, onPress: () => this.emit('onPressCollectToCategory') };
    return {
      left: showEchoHistory
        ? { title: '领读历史', icon: 'icon_record_note_history.png', onPress: () => this.emit('onPressEchoHistory') }
        : { title: '推送播放', icon: 'record_note_icon_remote.png', onPress: () => this.emit('onPushToDevice') },
      right: categoryIds?.length
        ? { title: '取消收藏', icon: 'icon_record_note_collected.png', ...collect }
        : { title: '收藏音频', icon: 'icon_record_note_uncollect.png', ...collect },
    };
  }

  override renderChildren(): ReactNode {
    const { player, action } = this.props.args;
    const { value, status } = this.state;
    // An evaluation keeps the page's own background, has the light theme and gets no
    // `onPressCollect`, which takes the collect buttons off its sentences.
    const isEvaluation = action === RecordNoteConsts.Action.EVAL;
    return (
      <Page
        isFixed
        status={status}
        bottom={<PlayerControls player={player} {...this.findButtons()} />}
        style={!isEvaluation && { backgroundColor: ViewProps.BG_COLOR_2 }}
        onReloadPress={() => this.emit('onReloadPress')}
      >
        <SentenceList
          player={player}
          sentences={value?.sentences ?? []}
          theme={isEvaluation ? 'light' : 'mid'}
          onPressItem={(index) => this.emit('onPressItem', index)}
          onPressCollect={isEvaluation ? undefined : (sentence) => this.emit('onPressCollect', sentence)}
        />
      </Page>
    );
  }
}
