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

/** With some room around them. */
const BUTTONS_WIDTH = 80;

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
          <View>
            {plan.albums.map((album, index) => (
              <View key={album.uid} ref={index === 0 ? this.targets.mark('album') : undefined}>
                <EdifyCourseCell
                  title={album.name}
                  detail={`每周${album.cells.length}节课`}
                  image={G_URI_IMAGE(album.coverUrl)}
                  showError={album.isConflict}
                  onPressBtn={() => this.emit('onPressAdjust', album)}
                  style={styles.album}
                />
              </View>
            ))}
            <View ref={this.targets.mark('albums')} style={[styles.column, styles.albums]} />
            <View ref={this.targets.mark('buttons')} style={[styles.column, styles.buttons]} />
          </View>
        </Card>
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  note: { ...ViewProps.TEXT_NOTE, marginTop: 8 },
  album: { marginTop: ViewProps.SPACE },
  // What the novice guide points at.
  column: { position: 'absolute', top: 0, bottom: -5, pointerEvents: 'none' },
  albums: { left: 0, right: BUTTONS_WIDTH },
  buttons: { right: -5, width: BUTTONS_WIDTH },
});
