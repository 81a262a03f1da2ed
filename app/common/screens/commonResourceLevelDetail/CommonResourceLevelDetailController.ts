import { BaseController, DJumpManager, LoadedValue } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { DeviceLevelApi } from '../../api/DeviceLevelApi';
import { CoreWordEntity } from '../../records/CoreWordEntity';
import { GrammarPointEntity } from '../../records/GrammarPointEntity';
import { LevelDetailEntity } from '../../records/LevelDetailEntity';
import { CommonResourceLevelDetailView, type ResourceLevelData } from './CommonResourceLevelDetailView';
import { PLAYER_EVENTS } from './PlayerBar';

/** One of the three ids says what is shown. */
interface ResourceLevelParams extends Partial<Record<(typeof PLAYER_EVENTS)[number], () => void>> {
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
  private readonly level = new LoadedValue<ResourceLevelData>(this, {
    load: () => this.loadLevel(),
    show: (level) => this.viewPage?.reloadData(level),
  });

  override async controllerMount({ showController }: ResourceLevelParams): Promise<void> {
    const page = await this.initPageView(CommonResourceLevelDetailView, { showController });
    page
      .on('pressStudyZoneNone', (jump) => void DJumpManager.doJump(jump, this))
      .on('onPressSyntaxCell', (point) => void this.openGrammar(point))
      .on('onReloadPress', this.level.reload);
    for (const event of PLAYER_EVENTS) page.on(event, () => this.emitCallbackListener(event));
    this.level.load();
  }

  private async loadLevel(): Promise<ResourceLevelData> {
    const { albumId, punchId, trackId } = this.getParams();
    const { getProfile, getGrammar, getWords } = albumId ? album : punchId ? punchCourse : track;
    const id = albumId || punchId || trackId || 0;
    this.mUid = id;
    const [profile, grammar, words] = await Promise.all([
      getProfile(id),
      getGrammar(id, MOST_ITEMS, 0),
      getWords(id, MOST_ITEMS, 0),
    ]);
    return {
      levelDetail: LevelDetailEntity.entityWithObject(profile.data),
      syntaxs: GrammarPointEntity.entitysWithArray(grammar.data?.datas),
      words: CoreWordEntity.entitysWithArray(words.data?.datas),
    };
  }

  private async openGrammar({ uid, grammarTestPoint }: GrammarPointEntity): Promise<void> {
    const params = { grammarId: uid, title: grammarTestPoint.cn };
    await DJumpManager.doJump({ code: 'CommonResourceLevelSyntax', params }, this);
  }
}
