import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { StayAwake } from '@/framework/screen/StayAwake';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { ActivationStep } from './ActivationStep';
import { STEPS } from './steps';

export const ACTIVATED = 5;

interface ActivationState {
  /** The step in progress; 0: none, 5: the card is active. */
  selectItem: number;
  isFail: boolean;
  selectTitleText: string;
  /** The plan's last day. */
  expiredDate: string;
}

export class FlowNewActivateManageView extends BasePageView<
  object,
  { onBackPress: []; onPressLookOverFlow: [] },
  ActivationState
> {
  override hasIPhoneXBottom = true;
  override state: ActivationState = { selectItem: 0, isFail: false, selectTitleText: '', expiredDate: '' };

  reloadSelectData(fields: Partial<ActivationState>): void {
    this.setState(fields as ActivationState);
  }

  private renderSteps(): ReactNode {
    const { selectItem, isFail, selectTitleText } = this.state;
    return (
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.steps}>
        {STEPS.map((step, index) => (
          <ActivationStep
            key={index}
            {...step}
            place={index + 1}
            current={selectItem}
            isFail={isFail}
            runningTitle={selectTitleText}
          />
        ))}
      </ScrollView>
    );
  }

  private renderEnd(): ReactNode {
    return (
      <View style={styles.end}>
        <ImageView source={G_IMAGE('icon_flow_opening_success.png')} resizeMode="contain" style={styles.banner} />
        <Text style={styles.endText}>{`有效期至：${this.state.expiredDate.slice(0, 10)}`}</Text>
        <NButton text="查看王卡" style={styles.look} onPress={() => this.emit('onPressLookOverFlow')} />
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const isActivated = this.state.selectItem === ACTIVATED;
    const picture = isActivated ? 'icon_flow_activate_success_bg.png' : 'icon_sms_activate_bg.png';
    return (
      <View style={styles.page}>
        {!isActivated && <StayAwake />}
        <ImageView source={G_IMAGE(picture)} style={styles.header} />
        {isActivated ? this.renderEnd() : this.renderSteps()}
        <Button accessibilityLabel="返回" style={styles.back} onPress={() => this.emit('onBackPress')}>
          <ImageView source={G_IMAGE('back_invert.png')} resizeMode="contain" style={styles.arrow} />
        </Button>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { ...ViewProps.CONTAINER_FULL_STYLE, backgroundColor: ViewProps.COLOR_856DFC },
  header: { position: 'absolute', top: 0, left: 0, width: G_WIN_WIDTH, height: G_PD_WIDTH(260) },
  steps: { paddingTop: G_PD_WIDTH(190), paddingHorizontal: ViewProps.SPACE, paddingBottom: 40 },
  end: { alignItems: 'center', gap: 20, paddingTop: G_PD_WIDTH(240) },
  banner: { width: G_PD_WIDTH(280), height: G_PD_WIDTH(160) },
  endText: { fontSize: 16, color: ViewProps.FONT_COLOR_3 },
  look: { width: 220 },
  back: {
    position: 'absolute',
    top: G_STATUS_HEIGHT + 4,
    left: 8,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  arrow: { width: 30, height: 30 },
});
