import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { UseTime } from '@/domain/parentRules/FamilySettings';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { NoticeBar } from '../../widgets/NoticeBar';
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
  hasFailed: boolean;
}

const TITLE = '用眼疲劳提醒';

const describe = (minutes?: number): string => (minutes === undefined ? '未设置' : `${minutes}分钟`);

export class AccountAntiFatigueView extends BasePageView<object, AntiFatigueEvents, AntiFatigueState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(TITLE);
  override hasIPhoneXBottom = true;
  override state: AntiFatigueState = { showLoading: true, hasFailed: false };

  setUseTimeStart({ useTime }: Pick<AntiFatigueState, 'useTime'>): void {
    this.setState({ useTime });
  }

  showLoading(showLoading: boolean, hasFailed = false): void {
    this.setState({ showLoading, hasFailed });
  }

  private readonly handleSwitch = (finaValue: boolean): void => {
    const { duration, lockDuration } = this.state.useTime ?? {};
    this.emit('showTimeDialog', { finaValue, duration, lockDuration, finaDuration: duration });
  };

  private renderLengths({ enable, duration, lockDuration }: UseTime): ReactNode {
    const choose = () => this.emit('showTimeDialog', { finaValue: enable, lockDuration, finaDuration: duration });
    const lines = [`每次使用时间：${describe(duration)}`, `每次休息时间：${describe(lockDuration)}`];
    return (
      <Card>
        <Button
          accessibilityLabel={lines.join('，')}
          disabled={!enable}
          disabledOpacity={0.6}
          style={styles.lengths}
          onPress={choose}
        >
          <View style={styles.lines}>
            {lines.map((line) => (
              <Text key={line} style={styles.line}>
                {line}
              </Text>
            ))}
          </View>
          <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
        </Button>
      </Card>
    );
  }

  override renderChildren(): ReactNode {
    const { useTime, showLoading, hasFailed } = this.state;
    return (
      <Page isLoading={showLoading} isFailed={hasFailed} onReloadPress={() => this.emit('onReloadPress')}>
        <NoticeBar text="根据设定的时间，进行提醒，保护孩子的视力" />
        <SettingCardItem title={TITLE} isOn={useTime?.enable ?? false} onSwitch={this.handleSwitch} />
        {useTime && this.renderLengths(useTime)}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  lengths: { flexDirection: 'row', alignItems: 'center', padding: ViewProps.SPACE },
  lines: { flex: 1, gap: 12 },
  line: ViewProps.TEXT_TITLE,
  arrow: { width: 12, height: 12 },
});
