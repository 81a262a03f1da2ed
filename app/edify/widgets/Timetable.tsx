/*
 * Lays out a week by arithmetic on one column width: a header, a row for each start that `timesOf`
 * finds, dotted lines, and coloured cells placed absolutely over them. The number of starts sets
 * the height of the table and decides whether it can be folded. Folding only lowers the clipped
 * frame, so all rows and cells are drawn either way. The fold state lives here, and the parent is
 * merely told of it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, useHWContext, ViewProps } from '@/framework';
import { Dotted } from '@/widgets/common/Dotted';
import { columnNames, timesOf, type WeekCell } from '../rules/weekTable';
import { EdifyShowAllButton } from './EdifyShowAllButton';

interface TimetableProps {
  /**
   * A cell finds its row by looking up `startTime` among the starts, so that exact string has to
   * be in what `timesOf` returns.
   */
  dataSource?: readonly WeekCell[];
  /** Opens with all rows, and nothing folds them. */
  showAll?: boolean;
  /** So are the cells then. */
  firstDayIsToday?: boolean;
  tableWidth?: number;
  onPressMore?: (isUnfolded: boolean) => void;
}

/**
 * Four starts still show in full. With five the table folds and the button appears.
 */
const FOLDED_ROWS = 4;
/** So much of the next row shows that there is more. */
const PEEK = 15;
const TIME_COLUMN = G_PD_WIDTH(50);

/** A small week: a row for each start. A long one is folded until the user opens it. */
export function Timetable(props: TimetableProps) {
  // The default for a missing `dataSource` leads to the same empty result as an empty list.
  const { dataSource = [], showAll = false, firstDayIsToday, tableWidth, onPressMore } = props;
  const { width } = useHWContext();
  const [isUnfolded, setUnfolded] = useState(showAll);
  const times = timesOf(dataSource);
  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on each render.
  if (times.length === 0) return null;

  const fullWidth = tableWidth ?? width - G_PD_WIDTH(50);
  // The time column comes off first, and the seven days share the rest.
  const column = (fullWidth - TIME_COLUMN) / 7;
  const row = column * 1.5;
  const canFold = !showAll && times.length > FOLDED_ROWS;
  // The header is one column high. With a column of 40 a row is 60, so six starts take 40 + 6 * 60
  // = 400 unfolded and 40 + 4 * 60 + 15 = 295 folded.
  const height = canFold && !isUnfolded ? column + FOLDED_ROWS * row + PEEK : column + times.length * row;
  return (
    <View>
      <View style={[styles.table, { width: fullWidth, height }]}>
        <View style={[styles.header, { height: column }]}>
          {columnNames(firstDayIsToday).map((name) => (
            <Text key={name} noFit numberOfLines={2} style={[styles.day, { width: column }]}>
              {name.split('').join('\n')}
            </Text>
          ))}
        </View>
        {times.map((time, index) => (
          <View key={time} style={[styles.row, { height: row }]}>
            <Text noFit numberOfLines={1} style={styles.time}>
              {time}
            </Text>
            {index > 0 && <Dotted {...LINE} style={[styles.line, { width: 7 * column, height: 1 }]} />}
          </View>
        ))}
        {[1, 2, 3, 4, 5, 6].map((day) => (
          <Dotted
            key={day}
            {...LINE}
            horizontal={false}
            style={[styles.line, { top: column, marginLeft: day * column, width: 1, height: times.length * row }]}
          />
        ))}
        {dataSource.map(({ name, startTime, position, color }, index) => (
          <View
            key={index}
            style={[
              styles.cell,
              {
                top: column + times.indexOf(startTime) * row,
                left: TIME_COLUMN + position.x * column,
                width: position.length * column,
                height: row,
                backgroundColor: color,
              },
            ]}
          >
            <Text noFit numberOfLines={4} style={styles.name}>
              {name}
            </Text>
          </View>
        ))}
      </View>
      {canFold && (
        <EdifyShowAllButton
          unfold={isUnfolded}
          style={styles.more}
          onPress={() => {
            // Both lines read the value of this render, so the callback gets the new state: a
            // press on a folded table passes true.
            setUnfolded(!isUnfolded);
            onPressMore?.(!isUnfolded);
          }}
        />
      )}
    </View>
  );
}

const GROUND = '#FAF9F6';
const LINE = { unitWidth: 2, color: '#F0F0F0' };

/**
 * The `row` style is only as wide as the time column, and its dotted line starts at that edge and
 * reaches out over the days. `overflow: 'hidden'` on the table is what cuts off the folded rows.
 */
const styles = StyleSheet.create({
  table: {
    borderRadius: 12,
    backgroundColor: ViewProps.BG_COLOR_2,
    boxShadow: '1px 1px 12px #0000001A',
    overflow: 'hidden',
  },
  header: { flexDirection: 'row', alignItems: 'center', paddingLeft: TIME_COLUMN, backgroundColor: GROUND },
  day: { fontSize: 12, lineHeight: 15, textAlign: 'center', color: ViewProps.COLOR_BODY },
  row: { width: TIME_COLUMN, justifyContent: 'center', backgroundColor: GROUND },
  line: { position: 'absolute', top: 0, left: TIME_COLUMN },
  time: { width: TIME_COLUMN, fontSize: 12, textAlign: 'center', color: ViewProps.COLOR_BODY },
  cell: { position: 'absolute', alignItems: 'center', justifyContent: 'center', padding: 2 },
  name: { fontSize: 10, lineHeight: 13, textAlign: 'center', color: '#FFF' },
  more: { marginTop: 10 },
});
