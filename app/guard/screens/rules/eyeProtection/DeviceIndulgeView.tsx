import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { EyeRulesView } from './EyeRulesView';

export class DeviceIndulgeView extends EyeRulesView {
  override navBarOptions = ViewProps.NAVBAR_STYLE('防沉迷');

  protected override renderCards(): ReactNode {
    return this.renderAntiAddiction();
  }
}
