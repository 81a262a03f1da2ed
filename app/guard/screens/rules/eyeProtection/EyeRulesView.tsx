import type { ReactNode } from 'react';
import type { EyeProtectSetting } from '@/domain/parentRules/ParentGuardConfig';
import type { LoadedStatus } from '@/framework/loading/LoadedValue';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { describeDuration } from './describeDuration';

interface EyeRulesEvents {
  /** One field with its new value. */
  onSwitch: [change: EyeProtectSetting];
  onPressUseTime: [];
  onPressRestTime: [];
  onReloadPress: [];
}

type EyeSwitch =
  'blueRayProtect' | 'addictedProtect' | 'flashProtect' | 'distanceProtect' | 'ditherProtect' | 'colorProtect';

type EyeRulesState = Required<
  Pick<EyeProtectSetting, EyeSwitch | 'colorMode' | 'colorValue' | 'onceUseDuration' | 'onceRestDuration'>
> & { status: LoadedStatus };

/** In seconds, until the parents choose others. */
export const USUAL_DURATIONS = { onceUseDuration: 1800, onceRestDuration: 900 };

export abstract class EyeRulesView extends StatePageView<object, EyeRulesEvents, EyeRulesState> {
  override hasIPhoneXBottom = true;
  override state: EyeRulesState = {
    blueRayProtect: false,
    addictedProtect: false,
    flashProtect: false,
    distanceProtect: false,
    ditherProtect: false,
    colorProtect: false,
    colorMode: 'COLOR',
    colorValue: 0,
    ...USUAL_DURATIONS,
    status: 'loading',
  };

  protected abstract renderCards(): ReactNode;

  /** A rule with its switch; what belongs to it is only there while it is on. */
  protected renderRule(name: EyeSwitch, title: string, lines: string, details?: ReactNode): ReactNode {
    const isOn = this.state[name];
    return (
      <Card>
        <Row title={title} lines={lines} isOn={isOn} onSwitch={(value) => this.emit('onSwitch', { [name]: value })} />
        {isOn && details}
      </Card>
    );
  }

  protected renderAntiAddiction(): ReactNode {
    const { onceUseDuration, onceRestDuration } = this.state;
    return this.renderRule(
      'addictedProtect',
      '防沉迷守护',
      '开启后能根据设置的时长约束单次使用时长和休息时长',
      <>
        <Row
          title="单次使用时长"
          value={describeDuration(onceUseDuration)}
          onPress={() => this.emit('onPressUseTime')}
        />
        <Row
          title="单次休息时长"
          value={describeDuration(onceRestDuration)}
          onPress={() => this.emit('onPressRestTime')}
        />
      </>,
    );
  }

  override renderChildren(): ReactNode {
    const { status } = this.state;
    return (
      <Page status={status} onReloadPress={() => this.emit('onReloadPress')}>
        {this.renderCards()}
      </Page>
    );
  }
}
