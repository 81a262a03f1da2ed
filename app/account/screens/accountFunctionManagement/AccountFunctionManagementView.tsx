import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Switch } from '@/widgets/basic/Switch';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import type { FamilySettingsChange, SharedResource } from '../../records/FamilySettings';
import { NoticeBar } from '../../widgets/NoticeBar';
import { ReloadNotice } from '../../widgets/ReloadNotice';
import { SettingCardItem } from '../../widgets/SettingCardItem';

interface FunctionManagementEvents {
  onSwitchChange: [change: FamilySettingsChange];
  onReloadPress: [];
}

interface FunctionManagementState {
  enableVoice: boolean;
  enableSearch: boolean;
  albumRecommend: boolean;
  shareRsc: SharedResource[];
  showLoading: boolean;
  /** The last load has failed. */
  isOutdated: boolean;
}

type FunctionName = 'enableVoice' | 'enableSearch' | 'albumRecommend';

export class AccountFunctionManagementView extends BasePageView<
  object,
  FunctionManagementEvents,
  FunctionManagementState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('功能控制管理');
  override hasIPhoneXBottom = true;
  override state: FunctionManagementState = {
    enableVoice: false,
    enableSearch: false,
    albumRecommend: false,
    shareRsc: [
      { name: '收藏', enable: false, type: 'favorite' },
      { name: '创建', enable: false, type: 'personListen' },
      { name: '云盘', enable: false, type: 'cloud' },
    ],
    showLoading: true,
    isOutdated: false,
  };

  /** The shares as the server has them: a change that fails returns to them. */
  private storedShares = this.state.shareRsc;

  reloadData(fields: Partial<FunctionManagementState>): void {
    this.storedShares = fields.shareRsc ?? this.storedShares;
    this.setState(fields as FunctionManagementState);
  }

  resetShares(): void {
    this.setState({ shareRsc: this.storedShares });
  }

  showLoading(showLoading: boolean): void {
    this.setState({ showLoading });
  }

  /** A write carries everything that is switched off, also what was switched a moment ago. */
  private toggleShare(changed: SharedResource): void {
    this.setState(
      ({ shareRsc }) => ({
        shareRsc: shareRsc.map((share) => (share.type === changed.type ? { ...share, enable: !share.enable } : share)),
      }),
      () => {
        const switchedOff = this.state.shareRsc.filter(({ enable }) => !enable);
        this.emit('onSwitchChange', { shareRscTypes: switchedOff.map(({ type }) => type) });
      },
    );
  }

  private renderFunction(name: FunctionName, title: string): ReactNode {
    return (
      <SettingCardItem
        title={title}
        style={styles.card}
        renderRightView={() => (
          <Switch
            accessibilityLabel={title}
            value={this.state[name]}
            onValueChange={(isOn) => this.emit('onSwitchChange', { [name]: isOn })}
          />
        )}
      />
    );
  }

  private renderShares(): ReactNode {
    return (
      <View style={[styles.card, styles.shares]}>
        <Text style={styles.sharesTitle}>家庭圈共享的资源</Text>
        {this.state.shareRsc.map((share) => (
          <View key={share.type} style={styles.share}>
            <Text style={styles.shareName}>{share.name}</Text>
            <Switch
              accessibilityLabel={share.name}
              value={share.enable}
              // A write carries all of them: those that were never read would be switched off.
              disabled={this.state.isOutdated}
              onValueChange={() => this.toggleShare(share)}
            />
          </View>
        ))}
      </View>
    );
  }

  private renderSettings(): ReactNode {
    const { shareRsc, isOutdated } = this.state;
    return (
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <NoticeBar text="提示：控制开关时，需保持设备亮屏有网络状态下设置" />
        {isOutdated && <ReloadNotice onPress={() => this.emit('onReloadPress')} />}
        {this.renderFunction('enableVoice', '智能语音')}
        {this.renderFunction('enableSearch', '搜索功能')}
        {shareRsc.length > 0 && this.renderShares()}
        {this.renderFunction('albumRecommend', '推荐专辑')}
      </ScrollView>
    );
  }

  override renderChildren(): ReactNode {
    return <View style={styles.page}>{this.state.showLoading ? <LoadingCover /> : this.renderSettings()}</View>;
  }
}

const styles = StyleSheet.create({
  page: { ...ViewProps.CONTAINER_NORMAL_STYLE, backgroundColor: ViewProps.COLOR_BG },
  content: { paddingBottom: 20 + G_IOS_IPHONEX_MARGIN_BOTTOM },
  card: { marginTop: 15 },
  shares: {
    marginHorizontal: 15,
    paddingHorizontal: 15,
    borderRadius: 14,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  sharesTitle: { paddingTop: 18, paddingBottom: 8, fontSize: 16, fontWeight: '500', color: ViewProps.COLOR_TITLE },
  share: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 54,
    borderTopWidth: ViewProps.BORDER_SIZE_1,
    borderTopColor: ViewProps.COLOR_SPLIT,
  },
  shareName: { flex: 1, marginRight: 10, fontSize: 15, color: ViewProps.COLOR_BODY },
});
