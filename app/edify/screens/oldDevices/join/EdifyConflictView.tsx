/*
 * Lists the colliding lessons, each with its time, cover and a delete button, above a button for
 * changing the time. The controller supplies the conflicts first and the covers later, so the list
 * has to draw without pictures. Presses go back as events; the text at the right of the bar leads
 * to the controller's navRightButtonPress.
 */
import type { ReactNode } from 'react';
import { timeOfDay } from '@/domain/weekPlan/cellRules';
import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { ViewProps } from '@/framework';
import { formatWeekday } from '@/framework/utils/weekdays';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { formatTimeOfDay } from '@/widgets/pickers/timeOfDay';
import { EdifyCourseCell } from '../../../widgets/EdifyCourseCell';

interface ConflictState {
  conflicts: TimetableCell[];
  /** By album. */
  covers: ReadonlyMap<string, string>;
}

/**
 * The end is reckoned from the time of day and not from the raw start. A `from` of 28800 and a
 * duration of 1800 give an end of 30600.
 */
const describe = ({ day, start, duration }: TimetableCell): string => {
  const from = timeOfDay(start);
  return `${formatWeekday(day)}   ${formatTimeOfDay(from)} - ${formatTimeOfDay(from + duration)}`;
};

export class EdifyConflictView extends StatePageView<
  object,
  { onPressAlbumDelete: [cell: TimetableCell]; onPressSure: [] },
  ConflictState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('冲突课程', '删除全部');
  /**
   * An empty map, not undefined, so that `covers.get` works before the covers have come or if they
   * fail to load.
   */
  override state: ConflictState = { conflicts: [], covers: new Map() };

  override renderChildren(): ReactNode {
    // The same album may appear on several days or at several times, which is why the key of a row
    // joins uid, day and start.
    const { conflicts, covers } = this.state;
    return (
      <Page
        style={{ backgroundColor: ViewProps.BG_COLOR_2 }}
        bottom={
          <BottomBar>
            <NButton text="修改时间" onPress={() => this.emit('onPressSure')} />
          </BottomBar>
        }
      >
        {conflicts.map((cell) => (
          <EdifyCourseCell
            key={[cell.uid, cell.day, cell.start].join(' ')}
            title={cell.albumName ?? cell.name}
            detail={describe(cell)}
            image={G_URI_IMAGE(covers.get(String(cell.uid)))}
            btnName="删除"
            onPressBtn={() => this.emit('onPressAlbumDelete', cell)}
            style={{ marginTop: ViewProps.SPACE, marginHorizontal: ViewProps.SPACE }}
          />
        ))}
      </Page>
    );
  }
}
