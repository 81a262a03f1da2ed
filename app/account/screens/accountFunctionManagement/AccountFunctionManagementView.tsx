/*
 * Draws one switch for each function and, if there are any, one for each shared resource. The view
 * decides nothing itself: a switch emits an event, and the new position comes back as state from
 * outside. Settings and loading flags are set separately, so a reload can show progress without
 * losing the values.
 */
import type { ReactNode } from 'react';
import type { FamilySettings, FamilySettingsChange, SharedResource } from '@/domain/parentRules/FamilySettings';
import { ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { NoticeBar } from '../../widgets/NoticeBar';
import { SettingCardItem } from '../../widgets/SettingCardItem';

interface FunctionManagementEvents {
  onSwitchChange: [change: FamilySettingsChange];
  onShareChange: [type: SharedResource['type'], isOn: boolean];
  onReloadPress: [];
}

/**
 * Each name is both a key of the state and the key of the emitted change, so it must be spelled as
 * in the settings.
 */
type FunctionName = 'enableVoice' | 'enableSearch' | 'albumRecommend';

interface FunctionManagementState extends Pick<FamilySettings, FunctionName | 'shareRsc'> {
  showLoading: boolean;
  hasFailed: boolean;
}

export class AccountFunctionManagementView extends StatePageView<
  object,
  FunctionManagementEvents,
  FunctionManagementState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('功能控制管理');
  override hasIPhoneXBottom = true;
  /**
   * The false values are only placeholders until settings arrive, which is why loading starts as
   * true.
   */
  override state: FunctionManagementState = {
    enableVoice: false,
    enableSearch: false,
    albumRecommend: false,
    shareRsc: [],
    showLoading: true,
    hasFailed: false,
  };

  /**
   * Both flags are set together, so a call without the second argument also clears an earlier
   * failure.
   */
  showLoading(showLoading: boolean, hasFailed = false): void {
    this.setState({ showLoading, hasFailed });
  }

  private renderFunction(name: FunctionName, title: string): ReactNode {
    return (
      <SettingCardItem
        title={title}
        isOn={this.state[name]}
        onSwitch={(isOn) => this.emit('onSwitchChange', { [name]: isOn })}
      />
    );
  }

  override renderChildren(): ReactNode {
    // An empty `shareRsc` leaves out the whole card, its title included.
    const { shareRsc, showLoading, hasFailed } = this.state;
    return (
      <Page isLoading={showLoading} isFailed={hasFailed} onReloadPress={() => this.emit('onReloadPress')}>
        <NoticeBar text="提示：控制开关时，需保持设备亮屏有网络状态下设置" />
        {this.renderFunction('enableVoice', '智能语音')}
        {this.renderFunction('enableSearch', '搜索功能')}
        {shareRsc.length > 0 && (
          <Card>
            <SectionTitle title="家庭圈共享的资源" />
            {shareRsc.map(({ type, name, enable }) => (
              <Row key={type} title={name} isOn={enable} onSwitch={(isOn) => this.emit('onShareChange', type, isOn)} />
            ))}
          </Card>
        )}
        {this.renderFunction('albumRecommend', '推荐专辑')}
      </Page>
    );
  }
}
