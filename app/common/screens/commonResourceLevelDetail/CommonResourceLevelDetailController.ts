import { BaseController, DJumpManager, LatestCall } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { DeviceLevelApi } from '../../api/DeviceLevelApi';
import { CoreWordEntity } from '../../records/CoreWordEntity';
import { GrammarPointEntity } from '../../records/GrammarPointEntity';
import { LevelDetailEntity } from '../../records/LevelDetailEntity';
import { CommonResourceLevelDetailView } from './CommonResourceLevelDetailView';
import { PLAYER_EVENTS } from './PlayerBar';

/** One of the three ids says what is shown. */
interface ResourceLevelParams {
  albumId?: Id;
  /** A punch course. */
  punchId?: Id;
  trackId?: Id;
  /** Shows controls for the player. The page that opened this one plays, and gets them as callbacks of their names. */
  showController?: boolean;
}

/** More than a resource has of what counts as its core. */
const MOST_ITEMS = 100;

const album = {
  getProfile: DeviceLevelApi.getAlbumLevelProfile,
  getGrammar: DeviceLevelApi.getAlbumGrammarPage,
  getWords: DeviceLevelApi.getAlbumWordPage,
};
const punchCourse = {
  getProfile: DeviceLevelApi.getPunchLevelProfile,
  getGrammar: DeviceLevelApi.getPunchGrammarPage,
  getWords: DeviceLevelApi.getPunchWordPage,
};
const track = {
  getProfile: DeviceLevelApi.getTrackLevelProfile,
  getGrammar: DeviceLevelApi.getTrackGrammarPage,
  getWords: DeviceLevelApi.getTrackWordPage,
};

/** How hard the English of a track, an album or a punch course is for the current baby. */
export class CommonResourceLevelDetailController extends BaseController<
  ResourceLevelParams,
  CommonResourceLevelDetailView
> {
  private readonly levelCall = new LatestCall(this);

  override async controllerMount({ showController }: ResourceLevelParams): Promise<void> {
    const page = await this.initPageView(CommonResourceLevelDetailView, { showController });
    page
      .on('pressStudyZoneNone', (jump) => void DJumpManager.doJump(jump, this))
      .on('onPressSyntaxCell', (point) => void this.openGrammar(point))
      .on('onReloadPress', () => void this.load());
    for (const event of PLAYER_EVENTS) page.on(event, () => this.emitCallbackListener(event));
    await this.load();
  }

  private async load(): Promise<void> {
    const { albumId, punchId, trackId } = this.getParams();
    const { getProfile, getGrammar, getWords } = albumId ? album : punchId ? punchCourse : track;
    const id = albumId || punchId || trackId || 0;
    this.mUid = id;
    try {
      const answers = await this.levelCall.run(() =>
        Promise.all([getProfile(id), getGrammar(id, MOST_ITEMS, 0), getWords(id, MOST_ITEMS, 0)]),
      );
      if (!answers) return;
      const [profile, grammar, words] = answers;
      this.viewPage?.reloadData({
        levelDetail: LevelDetailEntity.entityWithObject(profile.data),
        syntaxs: GrammarPointEntity.entitysWithArray(grammar.data?.datas),
        words: CoreWordEntity.entitysWithArray(words.data?.datas),
      });
    } catch (failure) {
      Logger.info('The level is not known.', failure);
      this.viewPage?.showFailure();
    }
  }

  private async openGrammar({ uid, grammarTestPoint }: GrammarPointEntity): Promise<void> {
    const params = { grammarId: uid, title: grammarTestPoint.cn };
    await DJumpManager.doJump({ code: 'CommonResourceLevelSyntax', params }, this);
  }
}
