import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Row } from '@/widgets/basic/Row';
import { SeekBar } from '@/widgets/media/SeekBar';
import { EyeRulesView } from './EyeRulesView';

const COLOR_MODES = [
  { colorMode: 'BLACK', title: '黑白' },
  { colorMode: 'COLOR', title: '色彩' },
];

export class DeviceEyeProtectionView extends EyeRulesView {
  override navBarOptions = ViewProps.NAVBAR_STYLE('视力保护');

  private renderColors(): ReactNode {
    const { colorMode, colorValue } = this.state;
    return (
      <>
        {COLOR_MODES.map((mode) => (
          <Row
            key={mode.colorMode}
            title={mode.title}
            isChecked={mode.colorMode === colorMode}
            onPress={() => this.emit('onSwitch', { colorMode: mode.colorMode })}
          />
        ))}
        {colorMode === 'COLOR' && (
          <View style={styles.intensity}>
            <Text style={ViewProps.TEXT_NOTE}>柔和</Text>
            <SeekBar
              label="色彩强度"
              value={colorValue / 100}
              playedColor={ViewProps.COLOR_MAIN}
              restColor={ViewProps.COLOR_SPLIT}
              thumbColor={ViewProps.COLOR_MAIN}
              style={styles.bar}
              onValueChange={(value) => this.setState({ colorValue: value * 100 })}
              onSlidingComplete={(value) => this.emit('onSwitch', { colorValue: value * 100 })}
            />
            <Text style={ViewProps.TEXT_NOTE}>艳丽</Text>
          </View>
        )}
      </>
    );
  }

  protected override renderCards(): ReactNode {
    return (
      <>
        {this.renderRule('blueRayProtect', '蓝光护眼', '开启后能过滤掉 70%以上的蓝光')}
        {this.renderAntiAddiction()}
        {this.renderRule('flashProtect', '散光守护', '开启后，当使用环境较为漆黑时，触发护眼提醒')}
        {this.renderRule(
          'distanceProtect',
          '距离提醒',
          '开启后在眼睛距离平板小于25厘米时会触发提醒，离屏幕远一点后解除提醒',
        )}
        {this.renderRule('ditherProtect', '抖动提醒', '开启后检测到平板处于抖动状态会触发提醒')}
        {this.renderRule('colorProtect', '色彩管理', '开启后可以调节平板屏幕色彩', this.renderColors())}
      </>
    );
  }
}

const styles = StyleSheet.create({
  intensity: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: ViewProps.SPACE },
  bar: { flex: 1, height: 40 },
});
