import { DeviceIndulgeView } from './DeviceIndulgeView';
import { EyeRulesController } from './EyeRulesController';

/** How long the child may use the device at a time. */
export class DeviceIndulgeController extends EyeRulesController {
  protected override createPage(): Promise<DeviceIndulgeView> {
    return this.initPageView(DeviceIndulgeView);
  }
}
