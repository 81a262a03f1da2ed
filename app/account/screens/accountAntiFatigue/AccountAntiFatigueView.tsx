import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Switch } from '@/widgets/basic/Switch';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import type { UseTime } from '../../records/FamilySettings';
import { NoticeBar } from '../../widgets/NoticeBar';
import { ReloadNotice } from '../../widgets/ReloadNotice';
import { SettingCardItem } from '../../widgets/SettingCardItem';

/** What the user wants: without a `duration` the lengths are asked for before the reminder is switched on. */
export interface FatigueRequest {
  finaValue: boolean;
  duration?: number;
  lockDuration?: number;
  /** The length that is set now. */
  finaDuration?: number;
}

interface AntiFatigueEvents {
  showTimeDialog: [request: FatigueRequest];
  onReloadPress: [];
}

interface AntiFatigueState {
  /** Missing until the parents have set the reminder for the first time. */
  useTime?: UseTime | null;
  showLoading: boolean;
  /** The last load has failed. */
  isOutdated: boolean;
}

const TITLE = '用眼疲劳提醒';

export class AccountAntiFatigueView extends BasePageView<object, AntiFatigueEvents, AntiFatigueState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(TITLE);
  override hasIPhoneXBottom = true;
  override state: AntiFatigueState = { showLoading: true, isOutdated: false };

  setUseTimeStart({ useTime }: Pick<AntiFatigueState, 'useTime'>): void {
    this.setState({ useTime });
  }

  showLoading(showLoading: boolean, isOutdated = false): void {
    this.setState({ showLoading, isOutdated });
  }

  private readonly handleSwitch = (finaValue: boolean): void => {
    const { duration, lockDuration } = this.state.useTime ?? {};
    this.emit('showTimeDialog', { finaValue, duration, lockDuration, finaDuration: duration });
  };

  private renderLengths({ enable, duration, lockDuration }: UseTime): ReactNode {
    const choose = () => this.emit('showTimeDialog', { finaValue: enable, lockDuration, finaDuration: duration });
    return (
      <Button
        accessibilityLabel={`每次使用时间：${duration}分钟，每次休息时间：${lockDuration}分钟`}
        disabled={!enable}
        disabledOpacity={0.6}
        style={styles.lengths}
        onPress={choose}
      >
        <View style={styles.lines}>
          <Text style={styles.line}>每次使用时间：{duration}分钟</Text>
          <Text style={styles.line}>每次休息时间：{lockDuration}分钟</Text>
        </View>
        <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
      </Button>
    );
  }

  private renderSettings(): ReactNode {
    const { useTime, isOutdated } = this.state;
    return (
      <ScrollView showsVerticalScrollIndicator={false}>
        <NoticeBar text="根据设定的时间，进行提醒，保护孩子的视力" />
        {isOutdated && <ReloadNotice onPress={() => this.emit('onReloadPress')} />}
        <SettingCardItem
          title={TITLE}
          style={styles.card}
          renderRightView={() => (
            <Switch accessibilityLabel={TITLE} value={useTime?.enable ?? false} onValueChange={this.handleSwitch} />
          )}
        />
        {useTime && this.renderLengths(useTime)}
      </ScrollView>
    );
  }

  override renderChildren(): ReactNode {
    return <View style={styles.page}>{this.state.showLoading ? <LoadingCover /> : this.renderSettings()}</View>;
  }
}

const styles = StyleSheet.create({
  page: { ...ViewProps.CONTAINER_NORMAL_STYLE, backgroundColor: ViewProps.COLOR_BG },
  card: { marginTop: 15 },
  lengths: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 15,
    marginHorizontal: 15,
    padding: 15,
    borderRadius: 14,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  lines: { flex: 1, gap: 12 },
  line: { fontSize: 15, color: ViewProps.COLOR_TITLE },
  arrow: { width: 12, height: 12 },
});
