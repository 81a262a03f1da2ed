import { BaseController } from '@/framework';
import { widgetGroups } from '@/widgets/gallery';
import { ExampleView } from './ExampleView';
import { PagePartsView } from './PagePartsView';
import { WidgetGalleryView } from './WidgetGalleryView';

interface ExampleParams {
  /** The folder of widgets to show; empty for the list of the folders. Without it the page is the demo list. */
  group?: string;
  /** The title of one sample that takes the whole page. */
  sample?: string;
}

/** Shows how a page is put together. */
const PAGE_PARTS = 'page';

/** For developers: a list to play with, and behind it every widget of the kit. */
export class ExampleController extends BaseController<ExampleParams> {
  override async controllerMount(params: ExampleParams): Promise<void> {
    if (params.group === undefined) await this.initPageView(ExampleView, { ...params });
    else if (params.group === PAGE_PARTS) await this.initPageView(PagePartsView, {});
    else await this.showGallery(params.group, params.sample);
  }

  private async showGallery(group: string, sample?: string): Promise<void> {
    const samples = (await widgetGroups[group]?.load())?.gallery ?? [];
    const page = await this.initPageView(WidgetGalleryView, {
      title: sample ?? widgetGroups[group]?.title ?? '组件',
      samples: samples.filter(({ title }) => !sample || title === sample),
      isSinglePage: sample !== undefined,
      controller: this,
    });
    page.on('onGroupPress', (name) => void this.pushViewController('Example', { group: name }));
    page.on('onSamplePress', (title) => void this.pushViewController('Example', { group, sample: title }));
  }

  override navRightButtonPress(): void {
    void this.pushViewController('Example', { group: '' });
  }
}
