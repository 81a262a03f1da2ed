/*
 * Draws one sentence at a time with its position, the time of its take and the buttons for going
 * back, recording and going on. Its state holds just the index and the recording state; path and
 * duration are read from the shared takes while drawing. The controller therefore has to reload
 * the page after it changes a take. Presses leave as events, and the controller decides what they
 * lead to.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { formatHourMinSec } from '@/framework/utils/dates';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { RecordNoteConsts, type RecordState } from '../../../RecordNoteConsts';
import type { RecordNoteSentenceUploadInfo } from '../../../records/RecordNoteSentenceUploadInfo';
import { PlayPicture } from '../../../widgets/PlayPicture';
import { RecordNoteSentenceCell } from '../../../widgets/RecordNoteSentenceCell';

interface RecodingArgs {
  title: string;
  /**
   * The same player that the controller starts and stops, passed in so that the play picture can
   * follow it.
   */
  sound: PageSound;
  /**
   * Read-only as a list, yet the takes in it change while the page is open.
   */
  takes: readonly RecordNoteSentenceUploadInfo[];
}

interface RecodingEvents {
  onPressRecord: [];
  onPressRecordStop: [];
  onPressControl: [isNext: boolean];
  onPressSound: [];
}

interface RecodingState {
  currentIndex: number;
  recordState: RecordState;
}

const { Prepared, Recording, Complete } = RecordNoteConsts.RecordState;
/**
 * The record button is a picture without text, so these titles serve as its accessibility label in
 * each state.
 */
const RECORD_TITLES = { [Prepared]: '开始录音', [Recording]: '停止录音', [Complete]: '重新录音' };

export class RecordNoteEchoRecodingView extends StatePageView<RecodingArgs, RecodingEvents, RecodingState> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE(this.props.args.title), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;
  /**
   * Matches a controller that has just begun: first sentence, nothing recorded.
   */
  override state: RecodingState = { currentIndex: 0, recordState: Prepared };

  /**
   * The middle button starts or stops depending on the state. The right one sends the same event
   * on every sentence, and the controller works out whether it means the next sentence or the end.
   */
  private renderControls(take: RecordNoteSentenceUploadInfo): ReactNode {
    const { currentIndex, recordState } = this.state;
    const isRecording = recordState === Recording;
    // With 3 takes, index 2 is the last and gets the picture and label for finishing.
    const isLast = currentIndex === this.props.args.takes.length - 1;
    const recordIcon = isRecording ? 'icon_record_note_record_pause.png' : 'icon_record_note_record_start.png';
    const nextIcon = isLast ? 'icon_record_note_record_complete.png' : 'icon_record_note_record_next.png';
    return (
      <View style={styles.controls}>
        <Button
          accessibilityLabel="上一句"
          disabled={currentIndex === 0}
          disabledOpacity={0.5}
          onPress={() => this.emit('onPressControl', false)}
        >
          <ImageView source={G_IMAGE('icon_record_note_record_last.png')} style={styles.icon} />
        </Button>
        <Button
          accessibilityLabel={RECORD_TITLES[recordState]}
          onPress={() => this.emit(isRecording ? 'onPressRecordStop' : 'onPressRecord')}
        >
          <ImageView source={G_IMAGE(recordIcon)} style={styles.recordIcon} />
        </Button>
        <Button accessibilityLabel={isLast ? '完成录音' : '下一句'} onPress={() => this.emit('onPressControl', true)}>
          {/* Pale, it still says why it doesn't lead on. */}
          <ImageView source={G_IMAGE(nextIcon)} style={[styles.icon, !take.isRecordComplete() && styles.pale]} />
        </Button>
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const { takes, sound } = this.props.args;
    const { currentIndex, recordState } = this.state;
    const take = takes[currentIndex];
    // An empty list has no take at index 0, and the page then draws no content.
    if (!take) return null;
    // A first take counts as timed from the moment recording starts, so the clock replaces the
    // hint before there is a finished recording.
    const isTimed = recordState === Recording || take.isRecorded();
    // Gives false without a complete take, which React draws as nothing, so the cell has no play
    // button then.
    const play = take.isRecordComplete() && (
      <Button accessibilityLabel="试听" style={styles.play} onPress={() => this.emit('onPressSound')}>
        <PlayPicture sound={sound} item={take.auditionPath} />
      </Button>
    );
    // Goes into the page's bottom slot, apart from the sentence.
    const bottom = (
      <View style={styles.bottom}>
        <Text style={styles.time}>{isTimed ? formatHourMinSec(take.duration) : '点击开始录音'}</Text>
        {this.renderControls(take)}
      </View>
    );
    return (
      <Page style={styles.page} bottom={bottom}>
        <View style={styles.sentence}>
          <RecordNoteSentenceCell clickable={false} sentence={take.sentence} theme="mid" rightComponent={play} />
          <Text style={styles.position}>{`${currentIndex + 1}/${takes.length}`}</Text>
        </View>
      </Page>
    );
  }
}

/**
 * The play button is 44 high with -7 above and below, so it takes up 44 - 14 = 30 in the layout.
 * Tabular digits share one width, which keeps the centred time from shaking as it counts.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  sentence: { margin: ViewProps.SPACE },
  position: { ...ViewProps.TEXT_BODY, marginTop: ViewProps.SPACE_SMALL, textAlign: 'right' },
  // As tall as it is, it doesn't move the sentence.
  play: { width: 44, height: 44, marginVertical: -7, alignItems: 'center', justifyContent: 'center' },
  bottom: { paddingTop: 12, paddingBottom: 24 + G_IOS_IPHONEX_MARGIN_BOTTOM },
  time: { ...ViewProps.TEXT_TITLE, textAlign: 'center', fontVariant: ['tabular-nums'] },
  controls: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 40, marginTop: 20 },
  icon: { width: 48, height: 48 },
  pale: { opacity: 0.5 },
  recordIcon: { width: 68, height: 68 },
});
