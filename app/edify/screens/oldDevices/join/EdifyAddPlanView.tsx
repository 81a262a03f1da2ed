/*
 * Lists the albums of a plan with their lessons per week and marks those that collide. Conflicts
 * arrive ready in the state, and presses go back out as events. Two invisible columns lie over the
 * list so that the novice guide can point at all albums or all buttons at once.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { GuideTargets } from '@/widgets/flows/GuideTargets';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { type EdifyAlbumModel, EdifyPlanModel } from '../../../records/EdifyPlanModel';
import { COURSES_TAKEN, TIMES_TAKEN } from '../../../widgets/ConflictBanner';
import { CoursePlanPage } from '../../../widgets/CoursePlanPage';
import { EdifyCourseCell } from '../../../widgets/EdifyCourseCell';

interface AddPlanState {
  plan: EdifyPlanModel;
  hasScheduleConflict: boolean;
}

/** With some room around them. */
const BUTTONS_WIDTH = 80;

export class EdifyAddPlanView extends StatePageView<
  { title: string },
  { onPressAdjust: [album: EdifyAlbumModel]; onPressSure: [] },
  AddPlanState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override state: AddPlanState = { plan: new EdifyPlanModel(), hasScheduleConflict: false };

  readonly targets = new GuideTargets();

  override renderChildren(): ReactNode {
    const { plan, hasScheduleConflict } = this.state;
    // One banner speaks for the page, and a schedule conflict takes precedence because it can't be
    // covered. It needs at least one album in conflict; otherwise `conflict` is false.
    const conflict = hasScheduleConflict ? TIMES_TAKEN : COURSES_TAKEN;
    return (
      <CoursePlanPage
        name={plan.name}
        days={plan.getMaxDurationDays()}
        conflict={plan.albums.some(({ isConflict }) => isConflict) && conflict}
        targets={this.targets}
        onPressSure={() => this.emit('onPressSure')}
      >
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
      </CoursePlanPage>
    );
  }
}

/**
 * The columns take no touches, so presses reach the cells below. In a list 360 wide, the albums
 * column spans 0 to 280 and the buttons column 285 to 365, reaching 5 past the edge.
 */
const styles = StyleSheet.create({
  album: { marginTop: ViewProps.SPACE },
  // What the novice guide points at.
  column: { position: 'absolute', top: 0, bottom: -5, pointerEvents: 'none' },
  albums: { left: 0, right: BUTTONS_WIDTH },
  buttons: { right: -5, width: BUTTONS_WIDTH },
});
