/*
 * Opens the page about one grammar point and fills it with the contents that the server has for
 * it. The id is kept in mUid, where the loader reads it on the first load and on every reload, and
 * the loaded list goes to the view through reloadData.
 */
import { BaseController, LoadedValue } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { DeviceLevelApi } from '../../api/DeviceLevelApi';
import { GrammarContentEntity } from '../../records/GrammarContentEntity';
import { CommonResourceLevelSyntaxView } from './CommonResourceLevelSyntaxView';

interface ResourceLevelSyntaxParams {
  grammarId: Id;
  title?: string;
}

/** Explains one point of grammar. */
export class CommonResourceLevelSyntaxController extends BaseController<
  ResourceLevelSyntaxParams,
  CommonResourceLevelSyntaxView
> {
  private readonly points = new LoadedValue<GrammarContentEntity[]>(this, {
    load: async () => {
      const { data } = await DeviceLevelApi.postGrammerDetail(this.mUid);
      return GrammarContentEntity.entitysWithArray(data?.contents);
    },
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount({ grammarId, title }: ResourceLevelSyntaxParams): Promise<void> {
    // Has to come before load, which sends this id.
    this.mUid = grammarId;
    // The page is awaited before loading starts, so that there is a view to show the result and
    // the reload listener is in place.
    const page = await this.initPageView(CommonResourceLevelSyntaxView, { title });
    page.on('onReloadPress', this.points.reload);
    this.points.load();
  }
}
