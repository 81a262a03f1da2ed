/*
 * Prepares a page that can be sent as a picture, from data the opener passes along or from a day
 * it loads itself. The parameter daily decides between the two: only without it is memoDay loaded
 * after the page is set up. Two flags steer sharing: canShare lets the share sheet open, and
 * needPostToServer decides whether the server hears of a sent picture.
 */
import dayjs from 'dayjs';
import { BabyEntity } from '@/domain/babies/BabyEntity';
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { isAndroidHost } from '@/framework/host';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { deviceTime } from '@/framework/utils/zones';
import { showImageShareSheet } from '@/widgets/flows/shareImage';
import { EnglishApi } from '../../../api/EnglishApi';
import { DAY } from '../../../flows/ChosenDay';
import { CalendarEntity } from '../../../records/CalendarEntity';
import { type MemoDay, readMemoDay } from '../../../records/MemoDay';
import { MemoryQAEntity } from '../../../records/MemoryQAEntity';
import { MemoryUnitEntity } from '../../../records/MemoryUnitEntity';
import { MemoryShareView } from './MemoryShareView';

interface MemoryShareParams {
  /** "YYYY-MM-DD" */
  day?: string;
  /**
   * If this is missing, the page fetches the day itself, even if other parts were handed over.
   */
  daily?: object;
  QADatas?: object[];
  // Of the whole report.
  overall?: object;
  latestDurations?: object;
  latestKnowledges?: object;
  details?: object[];
  dates?: object[];
}

const { highTrack, shareTrack } = TrackDecorators;

/**
 * A missing unit stays undefined and does not become an empty record, so the view can leave out
 * its whole frame.
 */
const readUnit = (unit?: object) => unit && MemoryUnitEntity.entityWithObject(unit);

/** A picture of what the child has learned with the Memoro device: of all of it, or of one day. */
export class MemoryShareController extends BaseController<MemoryShareParams, MemoryShareView> {
  /**
   * A missing or empty day falls back to today, formatted from deviceTime. It is fixed for the
   * life of the page, so the loading, the picture and the report to the server all mean the same
   * day.
   */
  private readonly rDay = this.getParams().day || dayjs(deviceTime()).format(DAY);
  /** Only what the child has answered counts as shared. */
  private needPostToServer = false;
  /**
   * Changed only when memoDay delivers a value, so what the opener hands over can be shared
   * without a further check.
   */
  private canShare = true;

  private readonly memoDay = new LoadedValue<MemoDay>(this, {
    load: async () => readMemoDay((await EnglishApi.getMemoCourseDetail(this.rDay)).data ?? {}),
    // The page hears of every status, but the flags change only once there is a value. A loaded
    // day with 3 questions sets both to true, and one with none sets both to false.
    show: ({ value, status }) => {
      this.viewPage?.reloadData({ status, daily: value?.report, questions: value?.questions ?? [] });
      if (!value) return;
      this.canShare = value.questions.length > 0;
      this.needPostToServer = this.canShare;
    },
  });

  override async controllerMount(params: MemoryShareParams): Promise<void> {
    const { daily, QADatas, overall, latestDurations, latestKnowledges, details, dates } = params;
    const questions = MemoryQAEntity.entitysWithArray(QADatas);
    // Content handed over with questions counts from the start. The whole report comes without
    // QADatas, so a picture of it is not reported to the server.
    this.needPostToServer = questions.length > 0;
    // The child's data is awaited while the arguments are built, so the page is set up only after
    // it has arrived.
    const page = await this.initPageView(MemoryShareView, {
      day: this.rDay,
      baby: new BabyEntity(await DApplication.getCurrentBabyInfo()),
      daily: readUnit(daily),
      questions,
      overall: readUnit(overall),
      latestDurations: readUnit(latestDurations),
      latestKnowledges: readUnit(latestKnowledges),
      details: details && MemoryUnitEntity.entitysWithArray(details),
      dates: dates && CalendarEntity.entitysWithArray(dates),
      // Android phones lose them on the picture.
      hasRings: !isAndroidHost(),
    });
    // The reload of memoDay is passed as a bare function, so it has to work without being called
    // on its object.
    page
      .on('onBackPress', () => this.onBackPress())
      .on('onPressShare', () => this.onPressShare())
      .on('onReloadPress', this.memoDay.reload);
    // Comes after the page is set up, because show writes the status and the questions into
    // viewPage.
    if (!daily) this.memoDay.load();
  }

  @highTrack()
  onBackPress(): void {
    this.dissmissViewController();
  }

  @highTrack()
  onPressShare(): void {
    if (!this.canShare) {
      DApplication.showToast('没有学习记录可分享哦，快去学习吧');
      return;
    }
    // The picture is given as a function, so the node is looked up when the sheet asks for it. The
    // sent event goes through handleWechatShare, whose decorator then sees each sent picture.
    showImageShareSheet(this, {
      getImage: () => ({ view: this.viewPage?.getShareContentNode() }),
      onSent: (scene) => this.handleWechatShare(scene),
    });
  }

  @shareTrack()
  handleWechatShare(_scene: number): void {
    if (!this.needPostToServer) return;
    // A failure is only logged: the picture is already sent by then, and the parent could do
    // nothing about it.
    this.inItsName(() => EnglishApi.postMemoShareAction(this.rDay)).catch((failure: unknown) =>
      Logger.info('The server does not know of a shared picture.', failure),
    );
  }
}
