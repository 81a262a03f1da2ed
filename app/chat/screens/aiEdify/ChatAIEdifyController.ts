/*
 * Runs a spoken conversation in which an assistant works out a listening plan, and turns an
 * accepted plan into a course. A finished recording is added to the messages together with a sign
 * that the assistant is thinking. Replies arrive separately, through a notification of the host,
 * and usually replace the last message, so the end of the list decides how the next reply is
 * handled. A plan attached to a reply can be declined, which removes its message, or added, which
 * creates the course on the server and then opens the page for its settings.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { BaseController, DApplication } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { AiReply } from '@/framework/host/HostModules';
import { VLKNotification } from '@/framework/host/VLKNotification';
import { PageSound } from '@/framework/media/PageSound';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { VoiceRecorder } from '@/widgets/flows/VoiceRecorder';
import { type AIEdifyProposal, readProposal } from '../../records/AIEdifyProposal';
import { AIRoleDialog } from '../../records/AIRoleDialog';
import { assistantSettings } from '../../settings';
import { voiceOf } from '../../widgets/ai/voiceOf';
import { ChatAIEdifyView } from './ChatAIEdifyView';

interface ChatAIEdifyParams {
  title?: string;
  sessionId?: Id;
  interactionType?: string;
}

const WELCOME = '家长，你好啊！想制定怎么样的学习计划呢？可以按住跟我说话哦！';
const SHARE = 'BAIDU_PAN_SHARE';

/**
 * Cuts from the last dot: "a.b.mp3" becomes "a.b", and a name without a dot stays as it is.
 */
const withoutExtension = (name: string): string => name.replace(/\.[^.]*$/, '');

const say = (message: Partial<AIRoleDialog>): AIRoleDialog => AIRoleDialog.copy(new AIRoleDialog(), message);

const sayAsAssistant = (message: Partial<AIRoleDialog>): AIRoleDialog =>
  say({ sender: 'ROLE', avatarUrl: assistantSettings.avatarUrl, ...message });

/** The parent tells an assistant what the child should learn, and takes over the plan that it makes. */
export class ChatAIEdifyController extends BaseController<ChatAIEdifyParams, ChatAIEdifyView> {
  static override readonly textParams = ['title', 'interactionType'];

  private messages = [sayAsAssistant({ messageType: 'AUDIO', duration: 5, message: WELCOME })];
  /**
   * Stays empty until the lookup at the end of mounting has answered; a question recorded earlier
   * keeps the empty address.
   */
  private babyAvatar = '';
  /** The parent has taken back what was said last. The host answers it all the same. */
  private isTakenBack = false;
  private readonly sound = new PageSound(this);
  private readonly recorder = new VoiceRecorder(this, { microphone: 'speech' });

  override async controllerMount({ title }: ChatAIEdifyParams): Promise<void> {
    const page = await this.initPageView(ChatAIEdifyView, { title: title || 'AI小Velko', sound: this.sound });
    page
      .on('onStartRecord', () => void this.onStartRecord())
      .on('onStopRecord', (isMeant) => this.onStopRecord(isMeant))
      .on('onAddEdify', ({ edify }) => edify && void this.onAddEdify(edify))
      .on('onDeclineEdify', (declined) => this.show(this.messages.filter((message) => message !== declined)))
      .on('onShowImage', (url) => VLKNativePlugin.showImageOrVideo([{ type: 'image', url }], 0));
    // Listening and the welcome come before the wait for the child's picture, so a slow lookup
    // holds up neither of them.
    this.addEventListener(VLKNotification.NOTIFY_PLAY_AI_AUDIO, (reply: AiReply) => this.takeReply(reply));
    this.show(this.messages);
    this.babyAvatar = (await DApplication.getCurrentBabyInfo())?.avatarUrl ?? '';
  }

  private show(messages: AIRoleDialog[]): void {
    this.messages = messages;
    this.viewPage?.refreshChatDatasource(messages);
    this.viewPage?.scrollToEnd();
  }

  // ---- The conversation ----

  @TrackDecorators.clickTrack()
  async onStartRecord(): Promise<void> {
    // Silences the assistant before the microphone is used, so that its voice doesn't get into the
    // question.
    this.sound.stop();
    this.viewPage?.refreshRecordButtonEnable(false);
    const recording = await this.recorder.record();
    this.viewPage?.refreshRecordButtonEnable(true);
    // Written after each recording, so the next one that succeeds lets replies in again. Without a
    // recording the messages stay as they were.
    this.isTakenBack = !recording;
    if (!recording) return;
    const { path: speechUrl, length: duration, text: message } = recording;
    const avatarUrl = this.babyAvatar;
    // Two questions in a row turn [first, LOADING] into [first, second, LOADING]: one sign
    // remains, and it stands last, where the reply will replace it.
    this.show([
      // The next reply is for all that was said.
      ...this.messages.filter(({ messageType }) => messageType !== 'LOADING'),
      say({ sender: 'USER', messageType: 'AUDIO', speechUrl, duration, message, avatarUrl }),
      sayAsAssistant({ messageType: 'LOADING' }),
    ]);
  }

  @TrackDecorators.clickTrack()
  onStopRecord(isMeant: boolean): void {
    if (isMeant) this.recorder.stop();
    else this.recorder.cancel();
  }

  /** What the assistant has only begun to answer can still be followed by a plan. */
  private isDue(type: string, { messageType }: AIRoleDialog): boolean {
    // After a recording was taken back, a last message of "SPEAKING" still gives way to "EDIFY"
    // but not to another "SPEAKING". If the last one is the parent's own or a plan, the reply is
    // dropped.
    return !this.isTakenBack || messageType === 'LOADING' || (messageType === 'SPEAKING' && type !== 'SPEAKING');
  }

  /** Each reply takes the place of the one before, or of the sign that the assistant thinks. */
  private takeReply({ type, path: speechUrl = '', duration = 0, message = '', edify }: AiReply): void {
    // In the usual course [question, LOADING] becomes [question, SPEAKING] and then [question,
    // EDIFY]: the list doesn't grow with the replies.
    const last = this.messages.at(-1);
    if (!last || !this.isDue(type, last)) return;
    const messageType = type as AIRoleDialog['messageType'];
    let plan: AIEdifyProposal | undefined;
    try {
      // Read before anything is shown: JSON that can't be parsed throws here, and the messages
      // remain untouched.
      plan = edify ? readProposal(edify) : undefined;
    } catch (error) {
      return Logger.info('A plan could not be read.', error);
    }
    const reply = sayAsAssistant({ messageType, speechUrl, duration, message, edify: plan });
    // After a plan was declined the parent's own words are the last.
    this.show([...(last.sender === 'USER' ? this.messages : this.messages.slice(0, -1)), reply]);
    // Neither into the next question nor over another page.
    const isHeard = this.mountTime > 0 && !this.recorder.isBusy;
    // Other types are shown without being played, even when they carry a path.
    if (type === 'SPEAKING' && isHeard) this.sound.play(speechUrl, voiceOf(reply));
  }

  // ---- The plan ----

  /** Makes a listening course of the plan, and opens its settings. */
  async onAddEdify({ name, fsId, schedules, newLearningNum }: AIEdifyProposal): Promise<void> {
    const added = await callOnce(this, async () => {
      const sessionId = (await BaiduApi.getEdifySessionInit({}, {})).data;
      // Written as a negation so that a missing id is caught too: "undefined <= 0" would be false
      // and let it pass.
      if (!(sessionId > 0)) throw { msg: '添加熏陶失败，请稍后再试' };
      // The plan gives just the name and the id of the share. The files come from the settings,
      // and each points back to the share through the same resourceId.
      const course = {
        sessionId,
        resourceType: SHARE,
        resourceId: fsId,
        resources: [{ uid: fsId, name, type: SHARE, shareInfo: assistantSettings.share }],
        datas: assistantSettings.files.map(({ fsid, path, server_filename }) => ({
          contentId: fsid,
          name: withoutExtension(server_filename),
          contentPath: path,
          resourceType: SHARE,
          resourceId: fsId,
        })),
        ...(await this.findDiskAccount()),
      };
      // The content needs the session made above, and the settings page opens only after this call
      // has succeeded.
      await this.inItsName(() => BaiduApi.postEdifyContentAdd(course));
      return { sessionId };
    });
    // The course may be finished after the parent has left the page; then no other page is opened
    // over the current one.
    if (!added || !this.controllerIsActive) return;
    const source = { sourceType: 'BAIDU_PAN', resourceType: SHARE, resourceId: fsId, sourceId: fsId };
    const planned = { name, schedules, newLearningNum };
    this.openPage('EdifyAdjustPlanNew', { ...planned, sessionId: added.sessionId, ...source });
  }

  /** The parent's own, if there is one. */
  private async findDiskAccount(): Promise<{ uk?: number }> {
    const { data } = await BaiduApi.getBaiduToken({ from: 'bdHome' });
    const { uk } = await BaiduApi.getBaiduUinfo({ access_token: data.token ?? '', method: 'uinfo' });
    // A missing or zero uk leaves the field out of the course altogether. If one of the two
    // requests fails, the error ends the adding before the content is posted.
    return uk ? { uk } : {};
  }
}
