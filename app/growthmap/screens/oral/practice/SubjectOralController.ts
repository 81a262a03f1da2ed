/*
 * Leads a child through a theme sentence by sentence: loads the package, plays a sentence, records
 * it, stores and praises the score, moves on and closes with a verdict. The state is one practice
 * object, replaced through change(), which also hands it to the page; the page's events come back
 * here and are judged by the current stage. What was awaited is checked against the present state,
 * since the child may have moved on meanwhile. Interruptions go through rest() and goOn(), and a
 * reading cut short by one is dropped.
 */
import { AppState } from 'react-native';
import { BaseController, DApplication, DJumpManager } from '@/framework';
import { GuideManager, isAndroidHost } from '@/framework/host';
import type { Guide } from '@/framework/host/HostModules';
import { PageSound } from '@/framework/media/PageSound';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { parseDate } from '@/framework/utils/dates';
import { deviceTime } from '@/framework/utils/zones';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { centredInset } from '@/widgets/flows/centredInset';
import { confirm } from '@/widgets/flows/confirm';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { isMicrophoneAllowed } from '@/widgets/flows/VoiceRecorder';
import { UIKit } from '@/widgets/UIKit';
import { failedResult, type OralResult, scoredResult } from '../../../records/OralResultRecord';
import { OralSection } from '../../../records/OralSection';
import { averageOf, praiseOf, rateScaleOf, verdictOn, WELL_DONE } from '../../../rules/scores';
import { loadOralPackage } from './loadOralPackage';
import { OralAttempt, type OralOutcome } from './OralAttempt';
import { isLast, isReading, type OralPractice } from './OralPractice';
import { OralResults } from './OralResults';
import { findSound } from './praiseSound';
import { SubjectOralView } from './SubjectOralView';

interface SubjectOralParams {
  evaluationThemeId?: Id;
  /** Of the level, whose theme has the same id when it names none. */
  uid?: Id;
  name?: string;
}

/** What calls the child away: another page, the phone itself, or the question whether to leave. */
type Distraction = 'page' | 'phone' | 'question';

const TRY_AGAIN = { enterTitle: '再试一次', cancelTitle: '稍等' };

const FAILURES: Partial<Record<number, string>> = {
  40092: '录音时间太长啦',
  70015: '录音结束异常，请稍后再次',
};

/** The child reads the sentences of a theme aloud, one after the other, and the host scores them. */
export class SubjectOralController extends BaseController<SubjectOralParams, SubjectOralView> {
  /**
   * A theme id that is missing, 0 or no number gives way to uid, and that to 0: with
   * evaluationThemeId 0 and uid 12 the theme is 12. Number() serves just as the test; the id is
   * kept in its own form.
   */
  private readonly themeId = Number(this.getParams().evaluationThemeId)
    ? this.getParams().evaluationThemeId!
    : (this.getParams().uid ?? 0);
  private practice: OralPractice = { stage: 'loading', index: 0, sections: [], isResting: false };
  /**
   * The attempt under way. read() compares its own attempt with this field after waiting, so
   * clearing or replacing the field is enough to drop a late outcome.
   */
  private attempt: OralAttempt | undefined;
  /** Aloud, when the phone called the child away. */
  private wasReading = false;
  private rateScale = 1;
  private readonly results = new OralResults(this);
  /**
   * A set, because the reasons can overlap: the phone may be put away while another page covers
   * this one.
   */
  private readonly distractions = new Set<Distraction>();
  private readonly sound = new PageSound(this, { onEnd: () => this.handleSoundEnd() });

  override async controllerMount(): Promise<void> {
    this.mUid = this.themeId;
    const { birthday } = (await DApplication.getCurrentBabyInfo()) ?? {};
    const today = deviceTime();
    // Without a birthday today stands in for it, so both years passed on are the same.
    this.rateScale = rateScaleOf((birthday ? parseDate(birthday) : today).getFullYear(), today.getFullYear());
    // The page has to exist before load() runs, or the first changes of the practice would have
    // nothing to draw on.
    const page = await this.initPageView(SubjectOralView);
    page
      .on('onBack', () => this.onBack())
      .on('onListen', () => this.listen())
      .on('onStopOral', () => this.onStartOral())
      .on('onNext', () => this.change({ stage: 'moving' }))
      .on('doNextOral', () => this.doNextOral())
      .on('onPrepared', (isGuided) => this.handlePrepared(isGuided));
    this.results.doResetUUID();
    this.sound.subscribe(() => this.handleSoundFailure());
    this.on('cover', () => this.rest('page')).on('return', () => this.goOn('page'));
    this.endWithScreen(AppState.addEventListener('change', (state) => this.handleAppState(state)));
    void this.load();
  }

  override controllerUnmount(): void {
    this.attempt?.cancel();
    void this.results.send();
  }

  /**
   * The practice moves on even while the screen is inactive; just the drawing is left out. A new
   * object is made each time, so code that took values from the old one keeps them.
   */
  private change(change: Partial<OralPractice>): void {
    this.practice = { ...this.practice, ...change };
    if (this.controllerIsActive) this.viewPage?.refreshPractice(this.practice);
  }

  /**
   * Looked up afresh at each use, so it follows the index and the sections. It needs a loaded
   * package and an index within it.
   */
  private get section(): OralSection {
    return this.practice.sections[this.practice.index]!;
  }

  // ---- The exercise ----

  private async load(): Promise<void> {
    this.change({ stage: 'loading' });
    try {
      // The stage stays 'loading' although the sentences are there: the page's loading part is
      // told that they have arrived, and its onPrepared then makes the stage 'ready'.
      this.change({ sections: await loadOralPackage(this, this.themeId) });
    } catch (failure) {
      Logger.info('The exercise could not be loaded.', failure);
      // The download can fail long after the child has left, and then there is nobody to ask.
      if (!this.controllerIsActive) return;
      this.change({ stage: 'unloaded' });
      const titles = { title: '提示', enterTitle: '再试一次', cancelTitle: '退出' };
      // Who goes back from the question finds nothing behind it.
      if (await confirm(this, '下载资源失败', titles)) await this.load();
      else this.dissmissViewController();
    }
  }

  private handlePrepared(isGuided: boolean): void {
    // Comes before the guide, because the page draws the 'start' target that the guide points to
    // only outside the loading stages.
    this.change({ stage: 'ready' });
    const code = DJumpManager.ROUTE_GROWTHMAP_GROWTH_MANUAL_ORAL_CODE;
    if (isGuided) startNoviceGuide(this, code, (guide) => void this.guide(guide));
  }

  private async guide(guide: Guide): Promise<void> {
    await this.viewPage?.targets.show(guide, [
      {
        target: 'start',
        imageName: 'guide_oral_home_4',
        clickPosition: 'image',
        imagePosition: 'top',
        closePosition: 'top',
        imageInset: { ...centredInset(290), bottom: 136 },
      },
    ]);
    GuideManager.showCompleteGuideView(guide);
  }

  // ---- One sentence ----

  /** The child hears the sentence, and then reads it aloud. */
  private listen(): void {
    // Set before the sound begins, as handleSoundEnd and handleSoundFailure act on 'listening'
    // alone.
    this.change({ stage: 'listening' });
    if (this.section.audioUrl) this.sound.play(this.section.audioUrl);
    else this.onStartOral();
  }

  private handleSoundEnd(): void {
    // The praise comes from the same player. When it ends the stage is no longer 'listening', so
    // it doesn't set off a recording.
    if (this.practice.stage === 'listening') this.onStartOral();
  }

  /** The child can read without having heard it, also when the phone has silenced it. */
  private handleSoundFailure(): void {
    const { stage } = this.practice;
    // As soon as a recording is begun the stage is 'starting', so a repeated notice about the same
    // sound stops here.
    if (stage !== 'listening') return;
    if (['failed', 'paused'].includes(this.sound.statusOf(this.section.audioUrl))) this.onStartOral();
  }

  /** Begins to record, or ends the recording. */
  @TrackDecorators.clickTrack()
  onStartOral(): void {
    // In a stage other than 'recording' the call begins an attempt. That is why listen(), the end
    // of the sound and a second try can share this method with the button.
    if (this.practice.stage !== 'recording') return void this.read();
    // Shown at once; the outcome of the stopped attempt arrives later in read(), which is still
    // waiting for it.
    this.change({ stage: 'scoring' });
    this.attempt?.stop();
  }

  private async read(): Promise<void> {
    const attempt = new OralAttempt({
      onStart: () => this.handleRecording(),
      onSpoken: () => this.change({ stage: 'scoring' }),
      onVolume: (volume) => this.viewPage?.refreshVolumeMeter(volume),
    });
    // Kept before the microphone is asked for, so that rest() can reach the attempt while that
    // question is open.
    this.attempt = attempt;
    this.change({ stage: 'starting' });
    if (await isMicrophoneAllowed(this)) attempt.start(this.section, this.rateScale);
    else attempt.cancel();
    const outcome = await attempt.outcome;
    // Either rest() has cleared the field or another attempt has taken it. This outcome is then
    // neither stored nor shown, and the stage is left to whoever changed it.
    if (this.attempt !== attempt) return;
    this.attempt = undefined;
    if (outcome) this.handleOutcome(outcome);
    else this.change({ stage: 'ready' });
  }

  /** Where the phone has asked for the microphone, the child may have gone away meanwhile. */
  private handleRecording(): void {
    // handleAppState doesn't rest during 'starting', so a child that went away at that time is
    // caught here, as the recording begins.
    if (AppState.currentState === 'background') this.rest('phone');
    else this.change({ stage: 'recording' });
  }

  /**
   * Readings that were unheard or failed are stored too, before the child is asked about another
   * try. An outcome of a further kind just sets the stage, without a result or a question.
   */
  private handleOutcome(outcome: OralOutcome): void {
    const attempt = { themeId: this.themeId, sectionId: this.section.uid };
    if (outcome.kind === 'scored') {
      const result = scoredResult(attempt, outcome.report);
      this.store(result);
      this.praise(result.overall);
    } else if (outcome.kind === 'unheard') {
      this.store(failedResult(attempt, 'AVD front timeout'));
      this.change({ stage: 'unheard' });
      void this.offerAnotherTry('提示', '声音太小啦，我没听到哦，要再试一次吗？');
    } else if (outcome.kind === 'failed') {
      const { code, description } = outcome;
      this.store(failedResult(attempt, description));
      this.change({ stage: 'failed' });
      // A code listed in FAILURES has its own words. Another one is appended to the description:
      // 'x' with code 123 shows 'x123', and without a code 'x' alone.
      void this.offerAnotherTry('评测失败', FAILURES[code ?? 0] ?? `${description}${code ?? ''}`);
    } else this.change({ stage: 'failed' });
  }

  private store(result: OralResult): void {
    this.results.doPostOralResult(result, isLast(this.practice));
  }

  private async offerAnotherTry(title: string, message: string): Promise<void> {
    // The stage is 'unheard' or 'failed' when the question appears, so onStartOral begins a new
    // attempt. Whoever declines stays in that stage.
    if (await confirm(this, message, { title, ...TRY_AGAIN })) this.onStartOral();
  }

  private praise(overall: number): void {
    const { sections, index } = this.practice;
    // The copy carries the score and also marks this very reading. Finding the sound takes time,
    // and it is played only if the stage is still 'scored' and the current section is still this
    // object; after a move to the next sentence it stays silent.
    const scored = OralSection.copy(this.section, { overall });
    this.change({ stage: 'scored', sections: sections.with(index, scored) });
    findSound(praiseOf(overall).sound).then(
      (address) => this.practice.stage === 'scored' && this.section === scored && this.sound.play(address),
      (failure: unknown) => Logger.info('The child is praised without a sound.', failure),
    );
  }

  // ---- From sentence to sentence ----

  private doNextOral(): void {
    if (isLast(this.practice)) return this.finish();
    // Moves the index before the tracked call below, so that this.section is already the new
    // sentence.
    this.change({ stage: 'ready', index: this.practice.index + 1 });
    this.handleOnNexeOral(this.section);
    // While something calls the child away the new sentence waits at 'ready' instead of being
    // played.
    if (!this.practice.isResting) this.listen();
  }

  /**
   * The body is empty: the call is there for the decorator, which receives the sentence as its
   * argument.
   */
  @TrackDecorators.cellTrack()
  handleOnNexeOral(_section: OralSection): void {}

  private finish(): void {
    // The praise for the last sentence may still be playing.
    this.sound.stop();
    // From here on canLeave() lets the child go without a question.
    this.change({ stage: 'finished' });
    const { sections } = this.practice;
    const overall = averageOf(sections);
    const leave = () => this.dissmissViewController();
    const titles = { enterTitle: '再练一次', cancelTitle: '退出', onLeave: leave };
    UIKit.showConfirmDialog(this, '练习结束', verdictOn(overall), () => this.startAgain(), titles, leave);
    this.handleFinish();
    void this.checkResults();
    // The results are sent before this line, so a low average doesn't keep them back. An average
    // equal to WELL_DONE still opens the share page.
    if (overall < WELL_DONE) return;
    const params = { overall, count: sections.length, title: this.getParams().name };
    this.openPage('SubjectOralShareView', params);
  }

  @TrackDecorators.clickTrack()
  handleFinish(): void {}

  /** Without all sentences the level doesn't count. What is still missing is sent once more when the child leaves. */
  private async checkResults(): Promise<void> {
    const reason = await this.results.send();
    // A reason means that sending didn't succeed. It is shown only on an active screen, as the
    // child may have left during the wait.
    if (reason && this.controllerIsActive) this.showErrorToast(reason);
  }

  private startAgain(): void {
    // The sections aren't reset: a sentence keeps its score from the round before until it is read
    // again. Nothing is played until the child asks for it.
    this.change({ stage: 'ready', index: 0 });
    this.results.doResetUUID();
  }

  // ---- Leaving and being called away ----

  /** What is being read ends and begins anew; what was scored stays. */
  private rest(reason: Distraction): void {
    this.distractions.add(reason);
    this.attempt?.cancel();
    // With the field empty, read() discards the cancelled outcome and can't change the stage that
    // is set below.
    this.attempt = undefined;
    this.sound.stop();
    const { stage } = this.practice;
    this.change({ isResting: true, stage: isReading(stage) ? 'ready' : stage });
  }

  private goOn(reason: Distraction): void {
    this.distractions.delete(reason);
    // With 'page' and 'phone' both in the set, the return of the phone leaves one reason, so the
    // practice goes on resting until the page returns as well. Nothing is played or recorded again
    // by itself.
    this.change({ isResting: this.distractions.size > 0 });
  }

  private handleAppState(state: string): void {
    if (state === 'active') {
      this.goOn('phone');
      void this.takeAnswer();
      return;
    }
    // Noted before rest() clears the attempt. When 'inactive' is followed by 'background', the
    // second call finds no attempt, and ||= keeps the true from the first.
    this.wasReading ||= this.attempt !== undefined;
    // The phone may be asking for the microphone.
    if (this.practice.stage !== 'starting') this.rest('phone');
  }

  /** An iPhone asks only as the recording begins, and tells nobody that it was refused. */
  private async takeAnswer(): Promise<void> {
    // Both are taken before the wait, during which the fields may change. An attempt ended by
    // rest() is already gone from the field, so cancel() reaches one that was left running while
    // the phone asked; read() then goes back to 'ready'.
    const { attempt, wasReading } = this;
    this.wasReading = false;
    if (wasReading && !isAndroidHost() && !(await isMicrophoneAllowed(this))) attempt?.cancel();
  }

  @TrackDecorators.clickTrack()
  onBack(): void {
    this.navLeftButtonPress();
  }

  override canLeave(): boolean | Promise<boolean> {
    const { stage, index } = this.practice;
    // On the first sentence and after the end the child leaves without a question; from the second
    // sentence on, askToGiveUp() decides.
    return index === 0 || stage === 'finished' || this.askToGiveUp();
  }

  private async askToGiveUp(): Promise<boolean> {
    // Resting first ends a recording before the question appears. A child that stays finds the
    // sentence at 'ready' and begins it again.
    this.rest('question');
    const titles = { title: '提示', leave: '退出' };
    const mayLeave = await askToLeave(this, '口语练习未完成，确定退出吗？', titles);
    this.goOn('question');
    return mayLeave;
  }
}
