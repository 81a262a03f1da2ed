/*
 * Draws the week as a framed grid made of bands, one below the other, each with its own starts and
 * cells. The outer component draws the header and passes the press handler down, and `Band` turns
 * each cell's start and day position into a place on the grid. All sizes follow from the window
 * width through one column width, so header, times and cells line up only while they share these
 * constants. Nothing is kept in state.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { columnNames, TIME_TYPE, type WeekBand, type WeekCell } from '../rules/weekTable';

interface WeekTableProps {
  /**
   * The type of a band is its React key, so each type may occur once in the list.
   */
  dataSource: readonly WeekBand[];
  /** So are the cells then. */
  firstDayIsToday?: boolean;
  onPressCell?: (cell: WeekCell) => void;
}

/**
 * The 24 is what the frame takes on both sides: 2 * (8 of border + 4 of padding). It has to change
 * along with those styles.
 */
const GRID_WIDTH = G_WIN_WIDTH - 2 * G_PD_WIDTH(15) - 24;
/**
 * Eight columns: one for the times and seven for the days.
 */
const COLUMN = GRID_WIDTH / 8;
const ROW = COLUMN * 1.25;
const DIVIDER = 40;
const NAME_LINES = 3;
/**
 * Used twice on each side, around the coloured box and inside it, which is why a name loses four
 * of them from the height of its row.
 */
const PADDING = 2;
/** On narrow phones the lines of a name are lower. */
const NAME_LINE = Math.min(13, (ROW - 4 * PADDING) / NAME_LINES);
/**
 * Keeps the body this high when there are few rows or none at all.
 */
const FEWEST_ROWS = 6;

/**
 * A type without an entry here gets no divider, and its rows start at the top of the band.
 */
const DIVIDERS: Partial<Record<WeekBand['type'], string>> = {
  [TIME_TYPE.AFTERNOON]: '下午课程',
  [TIME_TYPE.NIGHT]: '晚上课程',
};

/**
 * Rows and cells are placed absolutely and give the band no height, so it is worked out here. With
 * a row of 50, three starts and a divider, `top` is 42, the third row lies at 42 + 2 * 50 = 142,
 * and the band is 150 + 42 + 2 = 194 high.
 */
function Band({ band, onPressCell }: { band: WeekBand; onPressCell?: (cell: WeekCell) => void }) {
  const { type, timeSet, data } = band;
  const divider = DIVIDERS[type];
  const top = 2 + (divider ? DIVIDER : 0);
  return (
    <View style={{ height: timeSet.length * ROW + top + 2 }}>
      {divider && (
        <View style={styles.divider}>
          <Text noFit style={ViewProps.TEXT_SMALL}>
            {divider}
          </Text>
        </View>
      )}
      {timeSet.map((time, row) => (
        <View key={time} style={[styles.time, { top: top + row * ROW }]}>
          <Text noFit numberOfLines={1} style={styles.timeText}>
            {time}
          </Text>
        </View>
      ))}
      {data.map((cell, index) => {
        const { name, startTime, position, color } = cell;
        // `position.x` counts days from 0, and the 1 skips the time column: x = 2 with a length of
        // 1 fills the fourth column. A start that isn't in `timeSet` would land one row too high.
        const place = {
          top: top + timeSet.indexOf(startTime) * ROW,
          left: (position.x + 1) * COLUMN,
          width: position.length * COLUMN,
        };
        const box = (
          <View style={[styles.cell, { backgroundColor: color }]}>
            <Text noFit numberOfLines={NAME_LINES} style={styles.cellText}>
              {name}
            </Text>
          </View>
        );
        // Without a handler a cell is a plain view, so it isn't offered as a button.
        if (!onPressCell) {
          return (
            <View key={index} style={[styles.cellPlace, place]}>
              {box}
            </View>
          );
        }
        return (
          <Button
            key={index}
            accessibilityLabel={`${startTime} ${name}`}
            style={[styles.cellPlace, place]}
            onPress={() => onPressCell(cell)}
          >
            {box}
          </Button>
        );
      })}
    </View>
  );
}

/** What plays when in the week: a row for each start, a column for each day. */
export const WeekTable = ({ dataSource, firstDayIsToday, onPressCell }: WeekTableProps) => (
  <View style={styles.place}>
    <View style={styles.frame}>
      <View style={styles.grid}>
        {dataSource.length > 0 && (
          <View style={styles.header}>
            {columnNames(firstDayIsToday).map((name) => (
              <View key={name} style={styles.day}>
                <Text noFit numberOfLines={1} style={styles.timeText}>
                  {name}
                </Text>
              </View>
            ))}
          </View>
        )}
        <View style={styles.body}>
          {dataSource.map((band) => (
            <Band key={band.type} band={band} onPressCell={onPressCell} />
          ))}
        </View>
      </View>
    </View>
    <ImageView source={G_IMAGE('table_head.png')} style={styles.head} />
  </View>
);

/**
 * The head is 32 high and the frame starts at 16, so the picture covers the frame's upper edge. It
 * is drawn last to lie on top. A day is one less than a column wide and the gap adds that one
 * back, which keeps the header above the cells.
 */
const styles = StyleSheet.create({
  place: { paddingTop: 16, alignItems: 'center' },
  head: { position: 'absolute', top: 0, width: 120, height: 32 },
  frame: {
    width: G_WIN_WIDTH - 2 * G_PD_WIDTH(15),
    padding: 4,
    borderWidth: 8,
    borderRadius: 20,
    borderColor: '#FFD98A',
    backgroundColor: '#FFF',
  },
  grid: { width: GRID_WIDTH, borderRadius: 10, overflow: 'hidden' },
  header: { flexDirection: 'row', gap: 1, paddingLeft: COLUMN },
  day: {
    width: COLUMN - 1,
    height: (COLUMN * 9) / 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#F7F9FA',
  },
  body: { minHeight: FEWEST_ROWS * ROW },
  divider: { height: DIVIDER, alignItems: 'center', justifyContent: 'center', backgroundColor: '#F7F9FA' },
  time: { position: 'absolute', left: 0, width: COLUMN, height: ROW, alignItems: 'center', justifyContent: 'center' },
  timeText: { fontSize: 11, color: ViewProps.COLOR_BODY },
  cellPlace: { position: 'absolute', height: ROW, padding: PADDING },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: PADDING, borderRadius: 6 },
  cellText: { fontSize: NAME_LINE * 0.77, lineHeight: NAME_LINE, textAlign: 'center', color: '#FFF' },
});
