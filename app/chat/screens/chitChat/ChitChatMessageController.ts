/*
 * Runs the chat between a parent and the child's device. follow() finds out whom the app shows and
 * either opens a new conversation or catches up with the current one; it runs at the start, on
 * return, when the app becomes active and when the network is back. Texts and voices become
 * records that go through uploadChatMessage to the outbox, each with the partner it was made for.
 * History, upload token and presence belong to the current partner and change with it. Voices that
 * are played report back through the page's sound, which marks them and goes on to the next.
 */
import { AppState, Keyboard } from 'react-native';
import { BaseController, DApplication, DJumpManager, type Failure, NETWORK_FAILURE_TEXT, Utils } from '@/framework';
import { isAndroidHost, UUIDGenerator, VLKNativePlugin } from '@/framework/host';
import type { HostEvents } from '@/framework/host/HostModules';
import { listenToHost } from '@/framework/host/listenToHost';
import { VLKNotification } from '@/framework/host/VLKNotification';
import { PageSound } from '@/framework/media/PageSound';
import { rowsWith } from '@/framework/records/rowsWith';
import { ChatPharsesStorageModel, type ChatPhrase } from '@/framework/storage/ChatPharsesStorageModel';
import { LocalCache } from '@/framework/storage/LocalCache';
import { parseDate } from '@/framework/utils/dates';
import { serverTime } from '@/framework/utils/zones';
import { confirm } from '@/widgets/flows/confirm';
import { guideThrough } from '@/widgets/flows/guideThrough';
import { VoiceRecorder } from '@/widgets/flows/VoiceRecorder';
import { ChatApi } from '../../api/ChatApi';
import { ChatHistory } from '../../conversation/ChatHistory';
import { type ChatPartner, findPartner, isSamePartner } from '../../conversation/ChatPartner';
import { CHAT_MESSAGE_CHANGED, type MessageChange, outbox, type UploadToken } from '../../conversation/Outbox';
import { type ChatRecord, CREATED } from '../../records/ChatRecord';
import { ChitChatMessageView } from './ChitChatMessageView';
import { DeliveryTips } from './DeliveryTips';
import { DevicePresence } from './DevicePresence';
import { findTextFault } from './findTextFault';
import type { SubmittedText } from './input/ChatInputBar';
import { inputGuide } from './inputGuide';

/** In seconds. */
const LONGEST_VOICE = { android: 60, ios: 59 };
/**
 * A hold of exactly one second is still sent; anything shorter is thrown away with its file.
 */
const SHORTEST_VOICE = 1;

/** The parent talks with the child's device. */
export class ChitChatMessageController extends BaseController<object, ChitChatMessageView> {
  /**
   * The zeros stand for nobody. A deviceId of 0 is what the sending methods take as no device.
   * This field must stay above the history, whose initialiser reads it.
   */
  private partner: ChatPartner = { userId: 0, familyId: 0, childId: 0, deviceId: 0, babyId: 0 };
  private history = this.createHistory();
  private babyName = '';
  private isNetConnect = true;
  /** For uploads of voices. */
  private uptoken: UploadToken | undefined;
  /** A voice of the device that nobody had heard: the next such voice follows it. */
  private currentNotReadChatId: ChatRecord['uid'] | undefined;
  /**
   * Holds a voice from the request to play it until it is seen playing, then is emptied, so that
   * each playback is noted once.
   */
  private currentPlayingVoice: ChatRecord | undefined;
  private unsentText = '';

  private readonly tips = new DeliveryTips(this);
  /**
   * The device is asked for through a function, since the partner is replaced while this object
   * lives on.
   */
  private readonly presence = new DevicePresence(
    this,
    () => this.partner.deviceId > 0,
    (line) => this.viewPage?.refreshChatTitleStatus(line),
  );
  private readonly sound: PageSound = new PageSound(this, {
    areVoices: true,
    onEnd: (uid) => this.playNextUnheard(uid),
  });
  private readonly recorder = new VoiceRecorder(this, {
    microphone: 'message',
    longest: isAndroidHost() ? LONGEST_VOICE.android : LONGEST_VOICE.ios,
    onVolume: (level) => this.viewPage?.refreshSoundMeterLv(level),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ChitChatMessageView, { sound: this.sound });
    page
      .on('onStartRecordSpeex', () => void this.onStartRecordSpeex())
      .on('onStopRecordSpeex', () => this.recorder.stop())
      .on('onCancelRecordSpeex', () => this.recorder.cancel())
      .on('onStartPlayVoice', (message) => this.onStartPlayVoice(message))
      .on('onStopPlayVoice', () => this.sound.stop())
      .on('onPreSendChatMsg', (message) => void this.onPreSendChatMsg(message))
      .on('onDoSendAgain', (message) => void this.onDoSendAgain(message))
      .on('onDoCopy', (text) => void this.onDoCopy(text))
      .on('onChangeText', (text) => {
        this.unsentText = text;
      })
      .on('onSubmitText', (text) => void this.onSubmitText(text))
      .on('onFlatListRefresh', () => void this.history.loadOlder(this.isNetConnect))
      .on('onReloadPress', () => void this.history.open())
      .on('onOpenNetSetting', () => VLKNativePlugin.gotoSetting());
    // The sound tells of each change. noteHeard picks out the moment when the requested voice
    // really plays.
    this.sound.subscribe(() => this.noteHeard());
    // Listening starts before the first follow, so what the host tells during that wait is not
    // missed. The record button is enabled after it, when the partner is known.
    this.listenToHost();
    await this.follow(true);
    page.refreshRecordButtonEnable(true);
    guideThrough(this, DJumpManager.ROUTE_CHIT_CHAT_CODE, { steps: inputGuide });
  }

  private listenToHost(): void {
    this.presence.listen();
    this.onceEventListener('dbInitializeComplete', () => void this.history.openTable());
    // The server gives a message another name than the phone: a voice that plays meanwhile can still be stopped.
    this.addEventListener<MessageChange>(CHAT_MESSAGE_CHANGED, ({ uid, message }) =>
      this.sound.rename(String(uid), String(message.uid)),
    );
    this.addEventListener(VLKNotification.HANDLE_NET_INFO_CHANGE_NOTIFY, this.handleNetwork);
    this.addEventListener(VLKNotification.HANDLE_CHAT_UPDATE_NOTIFY, () => void this.history.catchUp());
    this.addEventListener(VLKNotification.HANDLE_CHAT_REFRESH_STATUS_NOTIFY, () => void this.history.catchUp());
    for (const event of ['keyboardDidShow', 'keyboardDidHide'] as const) {
      this.endWithScreen(Keyboard.addListener(event, () => this.viewPage?.scrollToEnd()));
    }
    // Going to the background also changes the state, but only the way back to 'active' calls for
    // a new look.
    this.endWithScreen(AppState.addEventListener('change', (state) => state === 'active' && void this.follow()));
    this.on('return', () => void this.follow());
    // Another parent may have taken the child out of the family.
    this.endWithScreen(listenToHost('NOTIFY_REFRESH_BIGBABY', () => void this.follow()));
    VLKNativePlugin.startVBoxPoll();
  }

  /** What is being written goes with the child that it is for. */
  protected override hasDraft(): boolean {
    // Text still in the input field counts as a draft, beside whatever the base class counts.
    return super.hasDraft() || this.unsentText !== '';
  }

  // ---- Whom the parent talks with ----

  private createHistory(): ChatHistory {
    return new ChatHistory(this, this.partner, (paged) => this.viewPage?.refreshChatDatasource(paged));
  }

  /**
   * The page shows whom the app shows now. All of it changes at once: what is said goes to the child whose name stands
   * above. Nobody has told what happened while the page or the app was covered.
   */
  private async follow(isFirst = false): Promise<void> {
    // All three are read before anything on the page changes, so name, partner and picture are not
    // mixed from two different moments.
    const [partner, user, baby] = await Promise.all([
      findPartner(),
      DApplication.getUserInfo(),
      DApplication.getCurrentBabyInfo(),
    ]);
    this.babyName = baby?.name ?? '';
    this.viewPage?.refreshChatTitleText(this.babyName);
    // The first run opens a conversation even if nobody was found. That partner could equal the
    // zeros from the start, and nothing would ever be opened.
    const isOther = isFirst || !isSamePartner(partner, this.partner);
    if (isOther) this.openConversation(partner, user?.avatarUrl);
    else void this.history.catchUp();
    void this.handleCheckNetInfo();
    void this.getChatUploadToken();
    await (isOther ? this.presence.refresh() : this.presence.catchUp());
    // This comes after the presence has been awaited, or its answer would overwrite the unknown
    // status of a page without a child.
    if (!baby?.uid) this.presence.showUnknown();
  }

  private openConversation(partner: ChatPartner, avatarUrl?: string): void {
    this.partner = partner;
    // The old history is ended before it is replaced. The new one is made after the partner was
    // set, because createHistory reads it.
    this.history.end();
    this.history = this.createHistory();
    // The token was asked for with the old partner, so the next request must start afresh.
    this.uptoken = undefined;
    this.viewPage?.refreshUser({ userId: partner.userId, avatarUrl });
    void this.history.open();
    void this.showPhrases();
  }

  // ---- The phone's network ----

  private async handleCheckNetInfo(): Promise<void> {
    // This query answers 'online', while the event below names the kind of network, such as 'wifi'
    // or 'none'. The two are therefore compared differently.
    const { type } = await VLKNotification.getNetInfoConnected();
    this.setConnected(type === 'online');
  }

  private setConnected(isConnected: boolean): void {
    this.isNetConnect = isConnected;
    this.viewPage?.refreshNetConntectStatus(!isConnected);
  }

  private readonly handleNetwork = ({ type }: HostEvents['netInfoChange']): void => {
    this.setConnected(type !== 'none');
    // Without a network the name is emptied and the presence unknown. Both come back through
    // follow() when a network is reported again.
    if (!this.isNetConnect) {
      this.viewPage?.refreshChatTitleText('');
      this.presence.showUnknown();
      return;
    }
    this.history.expectMore();
    void this.follow();
  };

  // ---- Phrases ----

  private async showPhrases(): Promise<void> {
    const table = new ChatPharsesStorageModel(this);
    const show = (phrases: ChatPhrase[]) => this.viewPage?.refreshChatPhrasesDataSource(phrases);
    try {
      // Saved phrases are shown at once while the server is asked. A table that cannot be read
      // counts as empty and does not stop the request.
      show(await table.getPhrasesList().catch(() => []));
      const phrases = rowsWith((await ChatApi.getPhrases(this.partner)).phrases, 'uid', 'text');
      // An empty answer leaves the saved phrases as they are, on the page and in the table.
      if (phrases.length === 0) return;
      show(phrases);
      await table.insertList(phrases);
      show(await table.getPhrasesList());
    } catch (failure) {
      Logger.info('The phrases are missing.', failure);
    }
  }

  // ---- Sending ----

  private async createMessage(message: Partial<ChatRecord>): Promise<ChatRecord> {
    // The phone's clock may be behind: the newest message still stands last.
    const newest = parseDate(this.history.rows.at(-1)?.created).getTime() || 0;
    const { userId } = this.partner;
    // Partner and newest id are read before the wait for the uid, so a message arriving in between
    // does not change them.
    const madeAfter = this.history.newestId;
    // The given fields are spread last and win over these defaults: a voice sets the status
    // 'create' instead of 'sending', for instance.
    return {
      uid: await UUIDGenerator.getRandomUUID(),
      userId,
      madeAfter,
      status: 'sending',
      duration: 0,
      created: Utils.formatDateString(new Date(Math.max(serverTime().getTime(), newest)), CREATED),
      ...message,
    };
  }

  async onSubmitText({ canSend, text }: SubmittedText): Promise<void> {
    if (!canSend) return DApplication.showToast('发送太快了，小宝贝听不过来啦。');
    if (!text) return;
    const fault = findTextFault(text);
    if (fault) return DApplication.showToast(fault);
    // Kept before the wait, so a change of child while the record is made does not send the text
    // to the new one.
    const { partner } = this;
    // Delivery is not awaited. The page scrolls and the device is checked while the message is
    // still on its way.
    void this.uploadChatMessage(partner, await this.createMessage({ mapType: 'text', text }));
    this.viewPage?.scrollToEnd();
    this.checkDeviceStandby();
  }

  /** The recording goes to those whom the page shows when it begins, wherever the parent is when it has ended. */
  async onStartRecordSpeex(): Promise<void> {
    // History is kept along with the partner, so the draft set at the start is also removed from
    // that same history, even if the page has moved on to another.
    const { partner, history } = this;
    this.sound.stop();
    this.viewPage?.refreshRecordButtonEnable(false);
    // Before anything else: the finger may be lifted at once.
    const ending = this.recorder.record();
    // The draft stands in the list while the parent speaks. The same record, with its uid, is
    // completed with file and length afterwards.
    const message = await this.createMessage({ mapType: 'voice', status: 'create' });
    history.setDraft(message);
    this.viewPage?.scrollToEnd();
    const recording = await ending;
    // There are three endings: no recording means nothing to keep and shows 'stop', 0.6 seconds
    // shows 'short', and 1 second or more is sent.
    const isLongEnough = recording !== undefined && recording.length >= SHORTEST_VOICE;
    this.viewPage?.refreshShowRecordStatus(recording && !isLongEnough ? 'short' : 'stop');
    this.viewPage?.refreshRecordButtonEnable(true);
    if (!isLongEnough) {
      history.setDraft();
      // A recording that is too short has no message that would refer to its file, so the file
      // goes too.
      if (recording) void LocalCache.deleteFile(recording.path);
      return;
    }
    void this.uploadChatMessage(partner, { ...message, link: recording.path, duration: recording.length });
    this.checkDeviceStandby();
  }

  /** Answers whether it was sent. What no device can receive waits until the child has one. */
  private async uploadChatMessage(partner: ChatPartner, message: ChatRecord): Promise<boolean> {
    // The message is handed to the outbox as failed instead of being dropped, so it can be sent
    // again later. Just the missing network is told here.
    if (!this.isNetConnect || !partner.deviceId) {
      if (!this.isNetConnect) DApplication.showToast('网络无连接，发送失败');
      await outbox.fail(partner, message);
      return false;
    }
    const delivery = await outbox.send(partner, message, this.uptoken);
    // The order matters: a lost file is told wherever the parent is. Any other failure after
    // leaving the page gets a general hint, and the token is renewed only while the page is
    // active.
    if (delivery === 'fileLost') DApplication.showToast('语音文件丢失，发送失败');
    else if (delivery !== 'sent' && !this.controllerIsActive)
      DApplication.showToast('有消息没有发出，请到聊天中重新发送');
    else if (delivery === 'tokenMissing') await this.renewUploadToken();
    return delivery === 'sent';
  }

  private async getChatUploadToken(): Promise<string | undefined> {
    // The promise itself is kept, not its result, so callers that come while the request runs
    // share it. A refusal becomes undefined and does not throw.
    this.uptoken ??= ChatApi.getUploadToken(this.partner).then(
      ({ uptoken }) => uptoken,
      ({ msg }: Failure) => {
        // That the server couldn't be reached is shown already.
        if (msg && msg !== NETWORK_FAILURE_TEXT && this.controllerIsActive) DApplication.showToast(msg);
        return undefined;
      },
    );
    const asked = this.uptoken;
    const uptoken = await asked;
    // A failed request is forgotten so that the next call asks again. If the conversation has
    // changed meanwhile, the field holds a newer request, which must stay.
    if (!uptoken && this.uptoken === asked) this.uptoken = undefined;
    return uptoken;
  }

  private async renewUploadToken(): Promise<void> {
    // Without this the old promise would be returned again. The failed voice is not sent by itself
    // afterwards; the toast asks the parent to do it.
    this.uptoken = undefined;
    const uptoken = await this.waitFor(() => this.getChatUploadToken(), '提交录音凭证失效，正在更新凭证');
    if (uptoken) DApplication.showToast('提交录音凭证获取成功，请重新发送');
    else Logger.info('获取 up token 失败，需要重新获取');
  }

  /** Sends a failed message again, if it hasn't arrived after all. */
  async onPreSendChatMsg(message: ChatRecord): Promise<void> {
    // Both are kept before the question is asked, so the answer applies to the conversation in
    // which the message was tapped.
    const { history, partner } = this;
    if (!(await confirm(this, '是否需要重新发送', { title: '提示', enterTitle: '重新发送' }))) return;
    if (message.mapType === 'voice' && !message.link) return DApplication.showToast('文件受损，无法重新发送');
    if (!partner.deviceId) return this.checkDeviceStandby();
    // Offline there is nothing to compare with, so the message goes on to uploadChatMessage, which
    // tells of the missing network. Online the update must succeed first, or nothing is sent.
    const isKnown = !this.isNetConnect || (await this.callWithWait(() => history.update().then(() => true)));
    // Looked up after the update: a message that arrived after all is no longer listed as failed
    // under this uid and would otherwise be sent twice.
    const isUnsent = history.rows.some(({ uid, status }) => uid === message.uid && status === 'failed');
    const isSent = isKnown && isUnsent && (await this.uploadChatMessage(partner, message));
    if (isSent) this.viewPage?.scrollToEnd();
  }

  /** Says once more what was said before. */
  async onDoSendAgain({ mapType, text, link, duration, qiniuKey }: ChatRecord): Promise<void> {
    // A text takes the way of a newly typed one and passes the same checks again.
    if (mapType === 'text') return this.onSubmitText({ canSend: true, text });
    if (!link) return DApplication.showToast('文件受损，无法重新发送');
    const { partner } = this;
    if (!partner.deviceId) return this.checkDeviceStandby();
    // This is a new message with its own uid and time that reuses the recorded file, so the
    // earlier one stays where it is.
    void this.uploadChatMessage(partner, await this.createMessage({ mapType, link, duration, qiniuKey }));
    this.viewPage?.scrollToEnd();
  }

  private checkDeviceStandby(): void {
    this.tips.show(this.presence.deviceState, this.babyName, this.partner.deviceId > 0);
  }

  private async onDoCopy(text: string): Promise<void> {
    await Utils.setClipboardContent(text);
    DApplication.showToast('复制成功');
  }

  // ---- Listening ----

  onStartPlayVoice(message: ChatRecord): void {
    if (!message.link) return;
    // Noted before playing starts, because the sound may report its change at once and noteHeard
    // looks for the voice here.
    this.currentPlayingVoice = message;
    this.sound.play(message.link, String(message.uid));
  }

  /** As soon as a voice is heard, it has no dot any more. */
  private noteHeard(): void {
    const message = this.currentPlayingVoice;
    // Other changes of the sound, such as loading or another voice, pass by here without using up
    // the noted one.
    if (!message || this.sound.statusOf(String(message.uid)) !== 'playing') return;
    this.currentPlayingVoice = undefined;
    // Despite its name, isDot is set on a voice that has been heard. Playing an old voice again
    // therefore clears the id, and nothing follows it.
    const isUnheard = !message.isDot && !this.history.isOwn(message);
    this.currentNotReadChatId = isUnheard ? message.uid : undefined;
    if (!message.isDot) void this.history.markPlayed(message);
  }

  private playNextUnheard(uid: string): void {
    // Goes on only if the voice that ended was unheard when it began. Each voice started here
    // passes through noteHeard in turn, which carries the chain to the next.
    if (String(this.currentNotReadChatId) !== uid) return;
    const next = this.findNotPlayVoice(uid);
    if (next) this.onStartPlayVoice(next);
  }

  /** The next one after this, or else the first of those before it. */
  private findNotPlayVoice(uid: string): ChatRecord | undefined {
    const { rows } = this.history;
    // The place is one past the voice that ended. A uid that is not in the rows gives -1 + 1 = 0,
    // and the search covers them from the top.
    const place = rows.findIndex((row) => String(row.uid) === uid) + 1;
    // With rows A, B, C, D and C just ended, the search runs D, A, B, C. Texts, heard voices and
    // the parent's own are passed over; if none is left, playing ends.
    return [...rows.slice(place), ...rows.slice(0, place)].find(
      (row) => row.mapType === 'voice' && !row.isDot && !this.history.isOwn(row),
    );
  }

  /** What the button at the bottom is for. */
  override navRightButtonPress(): void {
    this.viewPage?.showGuideView();
  }
}
