import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { GuideTargets } from '@/widgets/flows/GuideTargets';
import { type EdifyAlbumModel, EdifyPlanModel } from '../../../records/EdifyPlanModel';
import { COURSES_TAKEN, ConflictBanner, TIMES_TAKEN } from '../../../widgets/ConflictBanner';
import { EdifyCourseCell } from '../../../widgets/EdifyCourseCell';
import { EdifySettingRow } from '../../../widgets/EdifySettingRow';
import { SettingsCard } from '../../../widgets/SettingsCard';
import { PLAN_NOTE } from '../../join/plan/planNote';

interface AddPlanState {
  plan: EdifyPlanModel;
  hasScheduleConflict: boolean;
}

export class EdifyAddPlanView extends BasePageView<
  { title: string },
  { onPressAdjust: [album: EdifyAlbumModel]; onPressSure: [] },
  AddPlanState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override state: AddPlanState = { plan: new EdifyPlanModel(), hasScheduleConflict: false };

  readonly targets = new GuideTargets();

  reloadData(fields: AddPlanState): void {
    this.setState(fields);
  }

  override renderChildren(): ReactNode {
    const { plan, hasScheduleConflict } = this.state;
    return (
      <Page
        bottom={
          <View ref={this.targets.mark('join')}>
            <BottomBar>
              <NButton text="确定" onPress={() => this.emit('onPressSure')} />
            </BottomBar>
          </View>
        }
      >
        {plan.albums.some(({ isConflict }) => isConflict) && (
          <ConflictBanner text={hasScheduleConflict ? TIMES_TAKEN : COURSES_TAKEN} />
        )}
        <SettingsCard>
          <EdifySettingRow title="课程名称" content={plan.name} />
          <EdifySettingRow title="预计熏陶天数" content={plan.getMaxDurationDays()} />
        </SettingsCard>
        <Card isPadded>
          <Text style={ViewProps.TEXT_HEADING}>课程计划</Text>
          <Text style={styles.note}>{PLAN_NOTE}</Text>
          <View ref={this.targets.mark('albums')}>
            {plan.albums.map((album) => (
              <EdifyCourseCell
                key={album.uid}
                title={album.name}
                detail={`每周${album.cells.length}节课`}
                image={G_URI_IMAGE(album.coverUrl)}
                showError={album.isConflict}
                onPressBtn={() => this.emit('onPressAdjust', album)}
                style={styles.album}
              />
            ))}
          </View>
        </Card>
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  note: { ...ViewProps.TEXT_NOTE, marginTop: 8 },
  album: { marginTop: ViewProps.SPACE },
});
