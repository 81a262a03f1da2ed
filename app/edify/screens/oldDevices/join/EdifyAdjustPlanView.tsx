/*
 * Draws the settings card, the times card and the confirm button for the album being adjusted. It
 * decides nothing: presses go out as events, and the controller answers with new state through
 * reloadData. The parts that a guide can point at are marked in `targets`, which the controller
 * uses to run its steps.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { TimeSlot } from '@/domain/weekPlan/TimetableCell';
import { ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { GuideTargets } from '@/widgets/flows/GuideTargets';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { type AlgorithmKey, AlgorithmModel } from '../../../records/AlgorithmModel';
import { AlgorithmCard } from '../../../widgets/AlgorithmCard';
import { TimeSlotsCard } from '../../../widgets/TimeSlotsCard';
import type { AdjustPlanParams } from './EdifyAdjustPlanController';

interface AdjustPlanEvents {
  onPressSetting: [key: AlgorithmKey];
  onExplain: [key: AlgorithmKey | 'algorithm'];
  onPressAddTime: [];
  onPressTimeCell: [slot: TimeSlot, index: number];
  onPressSure: [];
}

interface AdjustPlanState {
  /**
   * Replaced by a new copy when a setting changes, not altered in place.
   */
  model: AlgorithmModel;
  slots: TimeSlot[];
}

export class EdifyAdjustPlanView extends StatePageView<AdjustPlanParams, AdjustPlanEvents, AdjustPlanState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('调整', G_IMAGE('icon_navi_more.png'));
  /**
   * Stands in for the first drawing, until the controller hands over the real settings and slots.
   */
  override state: AdjustPlanState = { model: new AlgorithmModel(), slots: [] };

  /**
   * The names marked here must match those in the controller's steps. 'save', 'settings' and
   * 'times' are marked below; the object is also passed to TimeSlotsCard, as 'time' and 'addTime'
   * lie outside this view.
   */
  readonly targets = new GuideTargets();

  override renderChildren(): ReactNode {
    const { model, slots } = this.state;
    // These come from the opening params and not from the state, so they stay as they were when
    // the page opened. The name is that of the course.
    const { name = '', unfoldHighSetting = false } = this.props.args;
    return (
      <Page
        bottom={
          <View ref={this.targets.mark('save')}>
            <BottomBar>
              <NButton text="确定" onPress={() => this.emit('onPressSure')} />
            </BottomBar>
          </View>
        }
      >
        <View ref={this.targets.mark('settings')}>
          <AlgorithmCard
            name={name}
            model={model}
            unfold={unfoldHighSetting}
            onPress={(key) => this.emit('onPressSetting', key)}
            onExplain={(key) => this.emit('onExplain', key)}
          />
        </View>
        <View ref={this.targets.mark('times')}>
          <TimeSlotsCard
            targets={this.targets}
            slots={slots}
            onAdd={() => this.emit('onPressAddTime')}
            onPress={(slot, index) => this.emit('onPressTimeCell', slot, index)}
          />
        </View>
      </Page>
    );
  }
}
