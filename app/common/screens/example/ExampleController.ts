import { BaseController } from '@/framework';
import { widgetGroups } from '@/widgets/gallery';
import { ExampleView } from './ExampleView';

interface ExampleParams {
  /** The folder of widgets to show; without it the folders are listed. */
  group?: string;
  /** The title of one sample that takes the whole page. */
  sample?: string;
}

/** Shows the kit: every widget in each of its states. */
export class ExampleController extends BaseController<ExampleParams> {
  override async controllerMount({ group, sample }: ExampleParams): Promise<void> {
    const samples = widgetGroups[group ?? '']?.load() ?? [];
    const page = await this.initPageView(ExampleView, {
      title: sample ?? widgetGroups[group ?? '']?.title ?? '例子',
      samples: samples.filter(({ title }) => !sample || title === sample),
      isSinglePage: sample !== undefined,
      controller: this,
    });
    page.on('onGroupPress', (name) => void this.pushViewController('Example', { group: name }));
    page.on('onSamplePress', (title) => void this.pushViewController('Example', { group, sample: title }));
  }
}
