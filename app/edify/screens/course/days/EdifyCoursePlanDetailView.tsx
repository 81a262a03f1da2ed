/*
 * Draws the plan's days as rows and turns presses into events that its controller answers. The
 * controller pushes days and status into the state, while the learning mode comes with the page's
 * args and is used to sum up each day.
 */
import type { ReactNode } from 'react';
import { type Loaded, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { EdifyAlbumScheduleModel } from '../../../records/EdifyAlbumScheduleModel';
import { summarizeDay } from '../../../rules/daySummary';
import { DayRow } from '../../../widgets/DayRow';

interface PlanDetailEvents {
  onReloadPress: [];
  onDayDetail: [day: EdifyAlbumScheduleModel];
}

interface PlanDetailState {
  days?: EdifyAlbumScheduleModel[];
  status: Loaded<unknown>['status'];
}

export class EdifyCoursePlanDetailView extends StatePageView<
  { learningMode: string },
  PlanDetailEvents,
  PlanDetailState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('排课详情');
  override state: PlanDetailState = { status: 'loading' };

  override renderChildren(): ReactNode {
    // Loader and failure page are only for a state without days, so a failed reload leaves the old
    // rows standing if they are still there. An empty array counts as days and gives an empty
    // list.
    const { days, status } = this.state;
    return (
      <Page
        isFixed
        isLoading={!days && status !== 'failed'}
        isFailed={!days && status === 'failed'}
        onReloadPress={() => this.emit('onReloadPress')}
      >
        <PListView
          hideBottomView
          data={days}
          renderItem={({ item }) => (
            <DayRow
              day={item.learnDays}
              summary={summarizeDay(item.contents, this.props.args.learningMode)}
              onPress={() => this.emit('onDayDetail', item)}
            />
          )}
        />
      </Page>
    );
  }
}
