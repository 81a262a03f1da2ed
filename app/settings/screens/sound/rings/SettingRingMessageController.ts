/*
 * Loads the rings for one occasion, marks the one that is set, and plays a ring on request before
 * it is chosen. A choice takes one of three ways: to the alarm page, to the page that findRingPage
 * gives, or straight into the device setting. Listening runs beside this: a ring is downloaded,
 * then played if it is still the one asked for. The field that remembers this is shared by playing
 * and silencing, so both must keep it up to date.
 */
import { AppState } from 'react-native';
import { findRingPage } from '@/domain/deviceSettings/findRingPage';
import type { RingChoice } from '@/domain/deviceSettings/OptionID';
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import { DApplication } from '@/framework';
import { isAppInFront } from '@/framework/application/inFront';
import { SpeexPlayerPlugin } from '@/framework/host';
import { MediaDownloadManager } from '@/framework/media/MediaDownloadManager';
import { rowsWith } from '@/framework/records/rowsWith';
import { SettingApi } from '../../../api/SettingApi';
import { PageData } from '../../../data/PageData';
import type { Mutual } from '../../../items/OptionEvents';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';
import { writeRings } from './chosenRings';
import { PLAY_RING } from './RingOptionItem';
import { SettingRingMessageView } from './SettingRingMessageView';

interface RingParams {
  type?: 'CALL' | 'MESSAGE' | 'ALARM' | 'SCHEDULE_ALARM';
  /** The setting that holds the ring. */
  optionID?: SettingId<RingChoice>;
  /** The name of the ring that is set. */
  value?: string;
}

/** The maker's rings for one occasion. The page that asks gets the chosen one. */
export class SettingRingMessageController extends BaseSettingController<RingParams> {
  override readonly whenSwitched = 'close';
  static override readonly textParams = ['value'];
  /**
   * The type is read when the list loads; without one the rings for 'ALARM' are asked for.
   */
  private readonly rings = new PageData(this, async () =>
    rowsWith((await SettingApi.getRingoneOptions({ type: this.getParams().type ?? 'ALARM' })).data, 'name', 'value'),
  );
  private readonly downloads = new MediaDownloadManager();
  /** What was asked for last; a download that took too long isn't played over it. */
  private playing: string | undefined;

  override getInitPageView(): typeof SettingRingMessageView {
    return SettingRingMessageView;
  }

  override getTitle({ title }: SettingArgs): string {
    // An empty title falls back too, which ?? would not do.
    return title || '提醒铃声';
  }

  override initPage(args: SettingArgs<RingParams>): Promise<unknown> {
    const { rows, rings } = this;
    this.on('cover', this.silence);
    // Every state but 'active' silences the ring, so a passing 'inactive' does as well.
    this.endWithScreen(AppState.addEventListener('change', (state) => state !== 'active' && this.silence()));
    // The setting is read just when no name was passed. An empty name counts as passed.
    const current = new PageData(this, async () => ({ name: args.value ?? (await this.readName(args)) }));
    const makeRows = () => {
      const choices = rings.data.map(({ name, value }) => ({ name, value }));
      // Rings are matched by name, and the first match wins. A name that is not in the list leaves
      // value undefined, so no choice is given as the current one.
      const { value } = choices.find(({ name }) => name === current.data.name) ?? {};
      return [rows.choices({ choices, value, write: (ring) => this.choose(ring) })];
    };
    return rows.show(rows.from([rings, current], makeRows));
  }

  /** The page that asks may not know yet what is set. An alarm has its own ring, or none. */
  private async readName({ type, optionID: id }: RingParams): Promise<string | undefined> {
    if (type === 'SCHEDULE_ALARM' || !id) return undefined;
    return SettingValueEntity.find(await this.netUtils.readSettings([id]), id)?.value?.name;
  }

  private async choose(value: string): Promise<boolean> {
    const { type, optionID: id } = this.getParams();
    const { name = '' } = this.rings.data.find((ring) => ring.value === value) ?? {};
    // An alarm gets its ring as uid and name, and no device setting is written here.
    if (type === 'SCHEDULE_ALARM') {
      await this.jumpBack('SettingAlarmAdd', { uid: value, name });
      return true;
    }
    // Without a setting id there is nowhere to write, so the choice is answered as not made.
    if (!id) return false;
    const chosen = [{ id, value: { value, name } }];
    // That page receives the list in the shape that writeRings takes. True then means that the
    // choice was handed over, not that it was written.
    const ringPage = findRingPage();
    if (ringPage) {
      await this.jumpBack(ringPage, chosen);
      return true;
    }
    const isWritten = await writeRings(this, chosen);
    // After a failed write the page stays open, so another try is possible.
    if (isWritten) this.dissmissViewController();
    return isWritten;
  }

  // ---- Listening ----

  override async onHandleOptionMutual(mutual: Mutual): Promise<boolean> {
    // Events other than the play button belong to the base class.
    if (mutual.mutualEvent !== PLAY_RING) return super.onHandleOptionMutual(mutual);
    await this.onStartPlayVoice(this.rings.data.find(({ value }) => value === mutual.option.value)?.url);
    return true;
  }

  async onStartPlayVoice(source?: string): Promise<void> {
    if (!source) return;
    // Set before the download starts, so that a later request replaces it. Tap A, then B: when A
    // arrives, playing holds B and A is dropped.
    this.playing = source;
    SpeexPlayerPlugin.stopPlay();
    try {
      const path = await this.downloads.getCachePathOrDownload(source, '.ogg');
      // The download may outlast the interest in it: another ring was asked for, silence cleared
      // the field, or the page or the app is no longer in front.
      const isHeard = this.playing === source && this.controllerIsActive && isAppInFront();
      if (isHeard) SpeexPlayerPlugin.playAudioWithPath(path);
    } catch {
      DApplication.showToast('音频播放失败');
    }
  }

  /**
   * An arrow field, because it is passed on as a bare function and still needs this page as its
   * this.
   */
  private readonly silence = (): void => {
    if (this.playing) SpeexPlayerPlugin.stopPlay();
    this.playing = undefined;
  };
}
