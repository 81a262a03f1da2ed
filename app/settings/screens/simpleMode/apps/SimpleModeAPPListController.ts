/*
 * Lists the apps of simple mode and lets a press on one choose whether it is shown. The view has
 * to exist before the paged list, which draws through it, and loading starts only after the events
 * are bound. The list is kept in a field so that a later press can write through it.
 */
import { BaseController, type BaseParams } from '@/framework';
import { callOnce } from '@/widgets/flows/callOnce';
import { PagedList } from '@/widgets/lists/PagedList';
import { pickChoice } from '@/widgets/pickers/pickChoice';
import { MinimalModeApi } from '../../../api/MinimalModeApi';
import { listOf } from '../../../data/readers';
import { SimpleModeApp } from '../../../records/SimpleModeApp';
import { SHOWN_CHOICES } from '../shownChoices';
import { SimpleModeAPPListView } from './SimpleModeAPPListView';

const CHOICES = SHOWN_CHOICES.map(({ name: label, value }) => ({ label, value }));

/** Which apps the child finds in simple mode. */
export class SimpleModeAPPListController extends BaseController {
  private apps: PagedList<SimpleModeApp> | undefined;

  override async controllerMount(params: BaseParams): Promise<void> {
    const page = await this.initPageView(SimpleModeAPPListView, params);
    // listOf gives back a reader, hence the second pair of brackets. One load brings all rows, so
    // isOver is true at once.
    const apps = new PagedList<SimpleModeApp>(this, {
      load: async () => ({ rows: await listOf(SimpleModeApp, MinimalModeApi.getAppList)(), isOver: true }),
      show: (paged) => page.reloadData(paged),
    });
    this.apps = apps;
    page
      .on('onPressItem', (app) => void this.onPressItem(app))
      .on('onRefresh', apps.refresh)
      .on('onReloadPress', apps.reload);
    apps.reload();
  }

  private async onPressItem({ entranceId, name: title, simpleShow: value }: SimpleModeApp): Promise<void> {
    const simpleShow = await pickChoice(this, { title, choices: CHOICES, value });
    // Compared with undefined, because false is a real choice: it hides the app.
    if (simpleShow === undefined) return;
    const write = () => callOnce(this, () => MinimalModeApi.postAppState({ entranceId, simpleShow }));
    // The new rows are made from the loaded ones, so the change shows even when the list can't be
    // read again.
    await this.apps?.write(write, (apps) =>
      apps.map((app) => (app.entranceId === entranceId ? SimpleModeApp.copy(app, { simpleShow }) : app)),
    );
  }
}
