import { GroupOption } from '../../../options/GroupOption';
import type { SettingArgs } from '../../../page/BaseSettingController';
import type { SettingViewClass } from '../../../page/BaseSettingView';
import { BareRowsView } from './BareRowsView';
import { BaseSettingDemoController } from './BaseSettingDemoController';
import { makeManyOptions } from './manyOptions';
import { showOptionKinds } from './optionKinds';

interface SampleParams {
  /** "kinds" has every kind of option, "many" a lot of them, and "bare" as many in the platform's own list. */
  sample?: 'kinds' | 'many' | 'bare';
  count?: number;
}

/** The demo page, and pages that show and measure what options there are. */
export class BaseSettingSamplesController extends BaseSettingDemoController {
  override getInitPageView(args: SettingArgs): SettingViewClass {
    const { sample } = args as SampleParams;
    return sample === 'bare' ? BareRowsView : super.getInitPageView(args);
  }

  override async initPage(): Promise<void> {
    const { sample, count = 300 } = this.getParams() as SampleParams;
    if (sample === 'kinds') await showOptionKinds(this.rows);
    else if (sample === 'many') await this.rows.show(GroupOption.create({ children: makeManyOptions(count) }));
    else if (sample === 'bare') this.reloadSettingViewData('bareRows', makeManyOptions(count));
    else await super.initPage();
  }
}
