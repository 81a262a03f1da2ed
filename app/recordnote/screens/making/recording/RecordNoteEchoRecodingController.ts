/*
 * Records one take for each sentence, joins the takes into one sound, uploads it and creates the
 * file from it. The takes are shared with the view and changed in place, so a change becomes
 * visible when show reloads the page. The current index picks the take that recording, listening
 * and moving on work with. Finishing runs in a fixed order: confirm, look for lost files, join,
 * upload, create; a step that fails ends it and leaves the takes for another try.
 */
import { BaseController, DApplication } from '@/framework';
import { PageSound } from '@/framework/media/PageSound';
import { LocalCache } from '@/framework/storage/LocalCache';
import { confirm } from '@/widgets/flows/confirm';
import { VoiceRecorder } from '@/widgets/flows/VoiceRecorder';
import { askToGiveUp } from '../../../flows/askToGiveUp';
import { joinTakes } from '../../../flows/joinTakes';
import { NewFile } from '../../../flows/NewFile';
import { uploadRecording } from '../../../flows/uploadRecording';
import { RecordNoteConsts, type RecordState } from '../../../RecordNoteConsts';
import { RecordNoteSentenceEntity } from '../../../records/RecordNoteSentenceEntity';
import { RecordNoteSentenceUploadInfo } from '../../../records/RecordNoteSentenceUploadInfo';
import type { SentencesParams } from '../merge/RecordNoteEchoMergeController';
import { RecordNoteEchoRecodingView } from './RecordNoteEchoRecodingView';

const { Prepared, Recording, Complete } = RecordNoteConsts.RecordState;

/** In seconds; whoever says less has missed the button. */
const TOO_SHORT = 1;

/** Where each sentence lies in the sound that all takes make together. */
function placeSentences(takes: readonly RecordNoteSentenceUploadInfo[]) {
  // Both places count from the start of the joined sound. Takes of 3 and 4 seconds give skipHead 0
  // and skipTail 3, then skipHead 3 and skipTail 7.
  let end = 0;
  return takes.map(({ sentence: { text }, duration }) => {
    const skipHead = end;
    end += duration;
    return { text, duration, skipHead, skipTail: end };
  });
}

/** The parent reads the sentences of a new file aloud, one after the other. */
export class RecordNoteEchoRecodingController extends BaseController<SentencesParams, RecordNoteEchoRecodingView> {
  static override readonly textParams = ['title'];

  /**
   * The order of this array is the order of the joined sound and of the places worked out from it,
   * so it must not change.
   */
  private readonly takes = RecordNoteSentenceEntity.entitysWithArray(this.getParams().sentences).map(
    (sentence) => new RecordNoteSentenceUploadInfo(sentence),
  );
  private currentIndex = 0;
  private isRecording = false;
  private readonly newFile = new NewFile(this);
  private readonly sound = new PageSound(this);
  private readonly recorder = new VoiceRecorder(this, {
    microphone: 'take',
    keepsInterrupted: true,
    // The take's own duration doubles as the running clock. It starts again from 0 here, which is
    // why onPressRecord remembers the old value first.
    onStart: () => {
      this.currentTake.duration = 0;
      this.changeRecording(true);
    },
    onProgress: (seconds) => {
      this.currentTake.duration = seconds;
      this.show();
    },
  });

  /**
   * Relies on at least one sentence and on goTo, which refuses an index that has no take.
   */
  private get currentTake(): RecordNoteSentenceUploadInfo {
    return this.takes[this.currentIndex]!;
  }

  /**
   * Recording is asked first, since a sentence that is being read again may still hold its
   * earlier, complete take.
   */
  private get recordState(): RecordState {
    if (this.isRecording) return Recording;
    return this.currentTake.isRecordComplete() ? Complete : Prepared;
  }

  override async controllerMount({ title }: SentencesParams): Promise<void> {
    const { sound, takes } = this;
    const page = await this.initPageView(RecordNoteEchoRecodingView, { title, sound, takes });
    page
      .on('onPressRecord', () => void this.onPressRecord())
      .on('onPressRecordStop', () => this.recorder.stop())
      .on('onPressControl', (isNext) => this.onPressControl(isNext))
      .on('onPressSound', () => void this.onPressSound());
  }

  /**
   * A recording that is still running counts as work to lose, even when no take is complete yet.
   */
  override canLeave(): boolean | Promise<boolean> {
    const hasTakes = this.isRecording || this.takes.some((take) => take.isRecordComplete());
    return !hasTakes || askToGiveUp(this);
  }

  override async controllerUnmount(): Promise<void> {
    await Promise.all(this.takes.map((take) => this.deleteCache(take)));
  }

  private show(): void {
    this.viewPage?.reloadData({ currentIndex: this.currentIndex, recordState: this.recordState });
  }

  private changeRecording(isRecording: boolean): void {
    this.isRecording = isRecording;
    this.show();
  }

  /**
   * Takes the paths out of the object at once, so a caller may overwrite them right after the
   * call. Paths that aren't set are left out.
   */
  private async deleteCache({ filepath, auditionPath }: RecordNoteSentenceUploadInfo): Promise<void> {
    const files = [filepath, auditionPath].filter(Boolean);
    await Promise.all(files.map((path) => LocalCache.deleteFile(path)));
  }

  /** Until the sentence has a new take that is whole, it keeps the one before. */
  private async onPressRecord(): Promise<void> {
    if (this.recorder.isBusy) return;
    const take = this.currentTake;
    const { duration } = take;
    this.sound.stop();
    // Waits for the whole recording: the stop button calls recorder.stop elsewhere, and the code
    // below then goes on with the result.
    const recording = await this.recorder.record();
    // An interrupted recording is turned down only if there is a complete take to fall back on; as
    // a first take it may stay.
    const isPart = recording?.isCutOff === true && take.isRecordComplete();
    // Exactly 1 second is still too short, 1.2 seconds will do. A page that has been left takes
    // nothing in.
    if (recording && recording.length > TOO_SHORT && !isPart && this.controllerIsActive) {
      void this.deleteCache(take);
      // The audition file belonged to the old recording, so its path is emptied and the next
      // listening makes a new one.
      Object.assign(take, { filepath: recording.path, duration: recording.length, auditionPath: '' });
    } else {
      // The clock has overwritten the duration of the earlier take, which is put back here.
      take.duration = duration;
      if (recording) void LocalCache.deleteFile(recording.path);
      if (recording && this.controllerIsActive) {
        DApplication.showToast(isPart ? '录音被打断，已保留之前的录音' : '录音时长过短，请重录');
      }
    }
    // Comes last, so that the redraw finds the final path and duration in the take.
    this.changeRecording(false);
  }

  /** Whatever else the parent wants waits until the sentence is spoken, also while the phone asks for the microphone. */
  private isFree(): boolean {
    const { isBusy } = this.recorder;
    if (isBusy) DApplication.showToast('正在录音中');
    return !isBusy;
  }

  private onPressControl(isNext: boolean): void {
    if (!this.isFree()) return;
    this.sound.stop();
    // The missing take is checked before the last place, so the final sentence can't be skipped
    // either. Going back needs no take.
    if (isNext && !this.currentTake.isRecordComplete()) DApplication.showToast('当前句子还没有录音');
    else if (isNext && this.currentIndex === this.takes.length - 1) void this.onRecordComplete();
    else this.goTo(this.currentIndex + (isNext ? 1 : -1));
  }

  /**
   * Going back from the first sentence asks for -1, where there is no take, and nothing happens.
   */
  private goTo(index: number): void {
    if (!this.takes[index]) return;
    this.currentIndex = index;
    this.show();
  }

  private async onPressSound(): Promise<void> {
    if (!this.isFree()) return;
    const take = this.currentTake;
    // The phone's player doesn't know the recorder's format.
    take.auditionPath ||= (await this.waitFor(() => joinTakes([take.filepath]))) ?? '';
    // The audition file may be finished after controllerUnmount has deleted the others, so it has
    // to be deleted here.
    if (!this.controllerIsActive) return void this.deleteCache(take);
    // Gives the view the new audition path before the sound starts, as the play picture is drawn
    // with it.
    this.show();
    if (take.auditionPath) this.sound.toggle(take.auditionPath);
    else DApplication.showToast('试听失败');
  }

  /**
   * The questions come first because joining and uploading are the long part. Each later step
   * needs the result of the one before it.
   */
  private async onRecordComplete(): Promise<void> {
    const buttons = { enterTitle: '完成', cancelTitle: '继续' };
    if (!(await confirm(this, '是否完成录音？', buttons)) || (await this.findLostTake())) return;
    const path = await this.waitFor(() => joinTakes(this.takes.map(({ filepath }) => filepath)));
    // Or the parent has given the file up meanwhile.
    if (!path || !this.controllerIsActive) {
      if (path) void LocalCache.deleteFile(path);
      else if (this.controllerIsActive) DApplication.showToast('合成录音失败');
      return;
    }
    const audioKey = await uploadRecording(this, path);
    // The joined file goes whether or not the upload worked, since another try joins the takes
    // again.
    void LocalCache.deleteFile(path);
    if (!audioKey) {
      DApplication.showToast('上传失败, 请重试');
      return;
    }
    const { title: name, categoryId } = this.getParams();
    // The places fit the sound because they follow the same array as the join above.
    const sentences = placeSentences(this.takes);
    await this.newFile.create({ type: 'CUSTOM_RECORDING', categoryId, name, audioKey, sentences });
  }

  /** A phone that runs out of room clears its caches while the app is away. */
  private async findLostTake(): Promise<boolean> {
    const areThere = await Promise.all(this.takes.map(({ filepath }) => LocalCache.fileExists(filepath)));
    // Finds the first lost take, or -1 if all files are there. Further lost ones turn up one by
    // one at the next attempts to finish.
    const lost = areThere.indexOf(false);
    if (lost < 0) return false;
    DApplication.showToast(`第${lost + 1}句还未录音哦`);
    // Emptied before goTo redraws the page, so the sentence appears there without its old
    // duration.
    Object.assign(this.takes[lost]!, { filepath: '', duration: 0, auditionPath: '' });
    this.goTo(lost);
    return true;
  }
}
